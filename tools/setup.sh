#!/bin/bash
# setup.sh [PACKAGE...]: installs what building, testing and playing need, and whatever is named besides. Does nothing
# when it is all there.
set -euo pipefail

packages=(
    build-essential cmake ninja-build ca-certificates
    libgtest-dev libgmock-dev libpugixml-dev zlib1g-dev libssl-dev
    qt6-base-dev qt6-declarative-dev qt6-declarative-dev-tools qt6-svg-dev qt6-multimedia-dev qt6-speech-dev
    qt6-qpa-plugins qt6-speech-speechd-plugin qml6-module-qtqml qml6-module-qtqml-workerscript qml6-module-qtquick
    qml6-module-qtquick-layouts qml6-module-qtquick-templates qml6-module-qtquick-window
    libsqlite3-dev libsndfile1-dev libfluidsynth-dev fluidr3mono-gm-soundfont
    iso-flags-svg librsvg2-bin fonts-noto-core fonts-noto-cjk
    "$@"
)
# Node comes in packages of several names.
command -v npm >/dev/null || packages+=(npm)

missing=()
for package in "${packages[@]}"; do
    [ "$(dpkg-query -W -f='${db:Status-Status}' "$package" 2>/dev/null)" = installed ] || missing+=("$package")
done
[ ${#missing[@]} -eq 0 ] && exit 0
missing+=(speech-dispatcher-espeak-ng) # the game's voice comes along; nobody who plays without it is asked for it

echo "Installing: ${missing[*]}"
as_root=()
if [ "$(id -u)" -ne 0 ]; then
    command -v sudo >/dev/null || { echo "Please install these packages as root: ${missing[*]}" >&2; exit 1; }
    as_root=(sudo)
fi
"${as_root[@]}" apt-get update -q
"${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -yq --no-install-recommends "${missing[@]}"
