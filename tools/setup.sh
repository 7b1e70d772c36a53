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

# print_help "$@": where a script was asked for help, prints the comment at its top and ends.
print_help() {
  [[ ${1-} == --help || ${1-} == -h ]] || return 0
  sed -n '/^#/!q; s/^# //p' "$0"
  exit
}

# Two that install or build at once would break each other. The turn lasts until the build is done.
turn=
take_turn() {
  [[ -z $turn ]] || return 0
  mkdir -p "$root/build" 2>/dev/null
  [[ -w $root/build ]] || stop "The game has to be built first, but you may not write into this folder:" "  $root"
  exec {turn}<"$root/build"
  flock -n "$turn" || {
    echo "Waiting for another build in this folder"
    flock "$turn"
  }
}

end_turn() {
  exec {turn}<&-
  turn=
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

# Whether anybody holds a lock of apt, as new systems do while they install their updates.
others_install() {
  grep -qsFf <(stat -c ':%i 0 EOF' /var/{lib/apt/lists,lib/dpkg,cache/apt/archives}/lock* 2>/dev/null) /proc/locks
}

# apt_get ARGUMENT...: as root, and once nobody else installs anything, because apt-get itself would fail at once.
apt_get() {
  ! others_install || echo "Waiting for another installation on this system, such as its automatic updates"
  while others_install; do sleep 1; done
  "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get -q "$@" && return
  [[ $? != 130 ]] || exit 130 # sudo keeps Ctrl+C from this script
  others_install && apt_get "$@" # they were quicker
}

install_packages() {
  local missing unknown as_root=() by_hand updated=0
  take_turn
  missing=$(missing_packages | tr '\n' ' ')
  [[ -n $missing ]] || return 0
  command -v apt-get >/dev/null || stop_for "This system has no apt-get to install these packages:" "$missing"
  by_hand=("These packages are missing. Have an administrator install them, and start again:"
    "  apt-get install $missing")
  if [[ $(id -u) != 0 ]]; then
    command -v sudo >/dev/null || stop "${by_hand[@]}"
    as_root=(sudo)
  fi
  echo "Installing with apt: $missing"
  # Asks for the password before any wait.
  "${as_root[@]}" true || stop "sudo has refused, for the reason above." "${by_hand[@]}"
  apt_get -o APT::Update::Error-Mode=any update || updated=$?
  unknown=$(printf '%s\n' $missing | grep -vxFf <(apt-cache pkgnames) | tr '\n' ' ')
  if [[ -n $unknown ]]; then
    [[ $updated == 0 ]] ||
      stop "apt-get could not fetch its lists of packages, for the reason above, and doesn't know these yet:" \
        "  $unknown" "Look whether this computer is connected to the internet, and start again."
    stop_for "apt-get doesn't have these packages on this system:" "$unknown"
  fi
  apt_get -y install --no-install-recommends $missing ||
    stop "The packages could not be installed, for the reason above. Once it is mended, start again."
}

# build PRESET TARGET...: with one line that shows how far it is, on a terminal.
build() {
  local folder="$root/build/$1" log="$root/build/configure-$1.txt" warnings=${WARNINGS_AS_ERRORS:-OFF} quiet=()
  take_turn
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
  end_turn
}
