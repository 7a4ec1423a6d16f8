# Sourced by the scripts: what a fresh machine lacks, and how all of them build.

# Two builds at a time would write the same files. It is this shell's turn until it ends, however it ends, or closes 9; what it starts
# must not keep 9 open. Linux has a program for such locks; where it lacks, Perl comes with the system or with git.
wait_for_turn() {
    mkdir -p obj
    until { exec 9>obj/turn; } 2>/dev/null || [ ! -w obj/turn ]; do # on Windows play.cmd has it for itself
        echo "Waiting for another build." >&2
        sleep 5
    done
    if command -v flock >/dev/null; then
        flock -n 9 || { echo "Waiting for another build." >&2; flock 9; }
    elif command -v perl >/dev/null; then
        perl -e 'open my $turn, "<&=9"; flock $turn, 6 or print STDERR "Waiting for another build.\n" and flock $turn, 2'
    fi
    return 0
}

# The compiler runs too briefly to win back what measuring itself costs it: two fifths of its time in a fresh build.
build() { DOTNET_TieredPGO=0 dotnet build "$@" -nologo -clp:ErrorsOnly 9>&-; }

# Argument: what the first build leaves. The compiler speaks only of errors.
say_if_first() { [ -e "$1" ] || echo "Building. The first time takes a minute or two." >&2; }

# For a build whose last success has left this file: little has changed since, so starting helpers costs more than they save. Looking for
# packages takes seconds, too, and is needed only after a project has changed or another build, such as that for players, has looked for
# its own.
small_since() {
    [ -e "$1" ] || return 0
    echo -maxcpucount:1
    local file
    for file in src/*/*.csproj tests/*/*.csproj {.,*,*/*}/*.props src/*/obj/project.assets.json; do [ "$1" -nt "$file" ] || return 0; done
    echo --no-restore
}

need_folder() {
    [ -w . ] && return
    echo "$PWD can't be written. Copy the project to a folder of your own and run this again."
    exit 1
}

need_dotnet() {
    command -v dotnet >/dev/null && return
    echo "The .NET 10 SDK is missing: install it from https://dot.net and run this again."
    exit 1
}

# Arguments: package=program; without a program the package itself is looked up.
need_packages() {
    command -v dpkg >/dev/null || return 0 # elsewhere they have other names
    local missing=() entry
    for entry in "$@"; do
        local package=${entry%%=*} program=${entry#*=}
        if [ -n "$program" ]; then command -v "$program" >/dev/null && continue; fi
        if dpkg -s "$package" >/dev/null 2>&1; then continue; fi
        missing+=("$package")
    done
    [ ${#missing[@]} = 0 ] && return
    if [ "$(id -u)" = 0 ] && command -v apt-get >/dev/null; then
        echo "Installing ${missing[*]}"
        { apt-get update && DEBIAN_FRONTEND=noninteractive apt-get install -y --no-install-recommends "${missing[@]}"; } >/dev/null 2>&1 && return
    fi
    echo "Please install: ${missing[*]}"
    exit 1
}

# The same for what makes things nicer: goes on without it.
want_packages() { ( need_packages "$@" ) || true; }
