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

# Debian 12 itself, or a system made from it that keeps its version.
is_debian_12() {
  command -v apt-get >/dev/null && grep -qsE '^(12|bookworm)' /etc/debian_version
}

install_packages() {
  if ! command -v dpkg-query >/dev/null; then
    stop "Tarnwick sets itself up on Debian 12 only. On this system, install what these Debian packages hold:" \
      "  ${packages[*]}" "Then build it with: cmake --preset release && ninja -C build/release"
  fi
  local missing
  missing=$(missing_packages | tr '\n' ' ')
  [[ -n $missing ]] || return 0
  is_debian_12 || stop "Tarnwick sets itself up on Debian 12 only. On this system, install these packages and start again:" "  $missing"

  local as_root=()
  if [[ $(id -u) != 0 ]]; then
    command -v sudo >/dev/null || stop "These packages are missing; install them as root and start again:" "  $missing"
    as_root=(sudo)
  fi
  echo "Installing with apt: $missing"
  "${as_root[@]}" apt-get -q update &&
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
