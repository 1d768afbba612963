#!/bin/bash
# build.sh PRESET [TARGET...]: configures on the first run and builds; quiet when all goes well.
set -euo pipefail
cd "$(dirname "$0")/.."
preset=$1
shift
log=$(mktemp)
trap 'rm -f "$log"' EXIT
build() {
    [ -f "build/$preset/build.ninja" ] || cmake --preset "$preset"
    cmake --build --preset "$preset" ${1:+--target "$@"}
}
[ -f "build/$preset/build.ninja" ] || echo "Building. The first time takes some minutes." >&2
build "$@" >"$log" 2>&1 || { cat "$log" >&2; exit 1; }
