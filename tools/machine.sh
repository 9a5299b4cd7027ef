# What ./play, ./test, ./shot and ./bench share: what this machine must have, and a build only when something changed.
root=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)
export DOTNET_CLI_UI_LANGUAGE=en # its words are read here

window_packages="libx11-6 libgl1 libxi6 libxcursor1 libxrandr2"
sound_package="libpulse0" # speaks to PulseAudio and PipeWire; any of the others will do, too
screen_packages="xvfb xauth libegl1" # a virtual screen, and none at all, for tests and pictures
give_away_packages="git $window_packages $screen_packages"

go_online="please connect this computer to the internet and start again."

say() { echo "$*" >&2; }

need_sdk() {
    dotnet --list-sdks 2>/dev/null | grep -q "^10\." || { say "This needs the .NET 10 SDK: https://dotnet.microsoft.com/download/dotnet/10.0"; exit 1; }
}

# The game looks for .NET where installers put it. Whoever has it elsewhere has told only the PATH, and that may lead to a
# mere launcher, as Snap's and Homebrew's do: .NET itself knows its folder.
dotnet_folder=$(dirname "$(readlink -f "$(command -v dotnet || echo /)")")
if [ ! -d "$dotnet_folder/host/fxr" ]; then
    dotnet_folder=$(dotnet --list-runtimes 2>/dev/null | sed -n 's/^Microsoft\.NETCore\.App 10\.[^[]*\[\(.*\)\/shared\/[^/]*]$/\1/p' | tail -n 1)
fi
if [ -d "$dotnet_folder/host/fxr" ]; then export DOTNET_ROOT="${DOTNET_ROOT:-$dotnet_folder}"; fi

# Debian and Ubuntu get what is missing; elsewhere the window itself says what it lacks.
need() {
    { command -v dpkg-query && command -v apt-get; } >/dev/null || return 0
    local missing="" package
    for package in "$@"; do
        dpkg-query -W -f='${db:Status-Status}\n' "$package" 2>/dev/null | grep -qx installed || missing+=" $package"
    done
    [ -n "$missing" ] || return 0
    say "Installing what the game needs:$missing"
    local as_root="" words
    [ "$(id -u)" = 0 ] || as_root=sudo
    words=$({ $as_root apt-get update -qq && $as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $missing; } 2>&1 >/dev/null) && return
    if grep -q "Failed to fetch" <<<"$words"; then say "They can't be fetched: $go_online"; exit 1; fi
    say "$words"
    say "That didn't work. Please install by hand:$missing"
    exit 1
}

need_sound() {
    PATH=$PATH:/sbin:/usr/sbin ldconfig -p 2>/dev/null | grep -qE "lib(pulse|pipewire-0\.3|asound)\.so" && return
    if command -v apt-get >/dev/null; then need $sound_package; else say "For sound, please install PulseAudio's or PipeWire's library (libpulse)."; fi
}

# $1: the mark of the last build. Changed files and folders (for what was removed) count.
is_stale() {
    [ ! -e "$1" ] || [ -n "$(find "$root"/engine "$root"/framework "$root"/game "$root"/product "$root"/resources/sound "$root"/Directory.* \
        \( -name bin -o -name obj \) -prune -o -newer "$1" -print -quit)" ]
}

# The game as players get it, compiled ahead for a quick start.
build_game() {
    local mark="$root/out/game/.built" started
    is_stale "$mark" || return 0
    need_sdk
    # What the build makes beside the sources is there before its time is taken: it would look like a change.
    mkdir -p "$root"/out/game "$root"/{engine,framework,game}/{bin,obj}
    started=$(mktemp)
    local how=(-v q -nologo --use-current-runtime -p:SelfContained=false -p:LeaveResources=true)
    [ -e "$mark" ] || say "Fetching the game's libraries: the first time about 200 MB ..."
    step dotnet restore "$root/game" -p:PublishReadyToRun=true "${how[@]}"
    say "Building the game: half a minute ..."
    step dotnet publish "$root/game" --no-restore -c Release -p:PublishDir=../out/game/ "${how[@]}" # -o stumbles over commas
    mv "$started" "$mark"
}

# Quiet, unless it fails.
step() {
    "$@" >"$root/out/build.log" 2>&1 && return
    if lacks_packages "$root/out/build.log"; then say "The game's libraries can't be fetched: $go_online"; exit 1; fi
    cat "$root/out/build.log" >&2
    exit 1
}

# $1: what .NET has said.
lacks_packages() { grep -qE "error NU1(101|102|301)" "$1"; }

# Runs a command on a virtual screen. Where there is none to be had, its windows come up on the real one.
aside() {
    if command -v xvfb-run >/dev/null; then WAYLAND_DISPLAY=none xvfb-run -a -s "-screen 0 1920x1080x24" "$@"; else "$@"; fi
}
