#!/bin/bash
# build.sh PRESET [TARGET...]: makes the art, configures on the first run and builds; quiet when all goes well.
set -euo pipefail
cd "$(dirname "$0")/.."
preset=$1
shift
log=$(mktemp)
trap 'rm -f "$log"' EXIT
make_art() {
    [ -f build/art/build.ninja ] || cmake -S tools/art -B build/art -G Ninja -DCMAKE_BUILD_TYPE=Release
    cmake --build build/art
}
build() {
    [ -f "build/$preset/build.ninja" ] || cmake --preset "$preset"
    cmake --build --preset "$preset" ${1:+--target "$@"}
}
show_progress() { # to who waits at a terminal
    while read -r line; do
        [[ -t 2 && $line =~ ^\[([0-9]+)/([0-9]+)\] ]] || continue
        printf '\r%d %%\e[K' $((100 * BASH_REMATCH[1] / BASH_REMATCH[2])) >&2
    done
    [ ! -t 2 ] || printf '\r\e[K' >&2
}
complain() {
    cat "$log" >&2
    exit 1
}
[ -f "build/$preset/build.ninja" ] || echo "Building. The first time takes some minutes." >&2
mkdir -p build
exec {lock}>build/art.lock
flock $lock # two presets may be built at once
make_art 2>&1 | tee "$log" | { grep --line-buffered -o "Making the .*" >&2 || true; } || complain
exec {lock}>&-
build "$@" 2>&1 | tee "$log" | show_progress || complain
