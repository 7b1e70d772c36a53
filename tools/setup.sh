# What ./play, ./test and ./bench share: the packages that the game is built from, and the build.
# To be read by bash, with $root as the project's folder.

packages=(
  g++ cmake ninja-build ccache mold pkg-config python3 clang-format
  libsdl2-dev libsdl2-image-dev libsdl2-mixer-dev libfreetype-dev
  rapidjson-dev libpugixml-dev zlib1g-dev nettle-dev libgtest-dev libbenchmark-dev
  librsvg2-dev libfluidsynth-dev fluidr3mono-gm-soundfont vorbis-tools
  fonts-cantarell fonts-wqy-microhei libegl1 libgl1-mesa-dri
)

stop() {
  printf '%s\n' "$@" >&2
  exit 1
}

missing_packages() {
  local installed
  installed=$(dpkg-query -W -f '${db:Status-Status} ${Package}\n' "${packages[@]}" 2>/dev/null | sed -n 's/^installed //p')
  grep -vxF "$installed" <(printf '%s\n' "${packages[@]}")
}

# stop_for REASON PACKAGES: names what has to be installed by hand.
stop_for() {
  stop "$1" "  $2" "Install what these Debian packages hold. Then build the game with" \
    "  cmake --preset release && ninja -C build/release" "and start build/release/tarnwick"
}

install_packages() {
  local missing unknown as_root=()
  missing=$(missing_packages | tr '\n' ' ')
  [[ -n $missing ]] || return 0
  command -v apt-get >/dev/null || stop_for "This system has no apt-get to install these packages:" "$missing"
  if [[ $(id -u) != 0 ]]; then
    command -v sudo >/dev/null || stop "These packages are missing; install them as root and start again:" "  $missing"
    as_root=(sudo)
  fi
  echo "Installing with apt: $missing"
  "${as_root[@]}" apt-get -q update
  unknown=$(printf '%s\n' $missing | grep -vxFf <(apt-cache pkgnames) | tr '\n' ' ')
  [[ -z $unknown ]] || stop_for "apt-get doesn't have these packages on this system:" "$unknown"
  "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get -qy install --no-install-recommends $missing ||
    stop "The packages could not be installed."
}

# build PRESET TARGET...: with one line that shows how far it is, on a terminal.
build() {
  local folder="$root/build/$1" log="$root/build/configure-$1.txt" warnings=${WARNINGS_AS_ERRORS:-OFF} quiet=()
  mkdir -p "$folder"
  # In a folder that has been moved, CMake would insist on the old place.
  if ! grep -qsxF "CMAKE_HOME_DIRECTORY:INTERNAL=$root" "$folder/CMakeCache.txt"; then
    rm -rf "$folder"/{CMakeCache.txt,CMakeFiles,build.ninja}
  fi
  if [[ ! -e $folder/build.ninja || "$root/CMakePresets.json" -nt $folder/build.ninja ]] ||
    ! grep -qx "WARNINGS_AS_ERRORS:BOOL=$warnings" "$folder/CMakeCache.txt"; then
    (cd "$root" && cmake --preset "$1" -DWARNINGS_AS_ERRORS="$warnings") >"$log" 2>&1 ||
      stop "$(cat "$log")" "The build could not be prepared."
  fi
  [[ -t 1 ]] || quiet=(--quiet)
  (cd "$folder" && NINJA_STATUS='Building, %p done: ' ninja "${quiet[@]}" "${@:2}") || stop "The build failed."
}
