using System.Globalization;
using System.Net.Sockets;
using Mirevo.LocalServer;

// For two clients on one machine, and for tools: the game itself runs the server in its own process. Such clients carry no
// token, so this server asks for none unless it is told to, and never opens the game's own accounts.
const string usage = """
    Mirevo.LocalServer [--port 7001] [--data folder] [--config folder] [--token text] [--confirm true] [--resources name=address]
                       [--roles name=account,account] [--now 2026-02-22T23:58] [--events all] [--takeover true]
                       [--voice matches] [--rules ages,phone]

      --port       where to listen; a free port without it
      --data       where accounts are kept
      --config     the game's configuration; that of the last build without it
      --token      what clients must carry to log in; nothing without it
      --confirm    whether players confirm a match that was found
      --resources  the resources that clients should have, and the address that has them
      --now        what time it is when the server starts; today without it
      --events     "all" runs every kind of event at once, and whoever leaves or misses a match has to wait
      --takeover   whether newcomers can go on with another player, by the ID and invite code of that profile
      --voice      "matches" lets players talk to each other only while they play
      --rules      what only some editions have: ages, phone or phone-must, events, takeover
      --roles      accounts among which whoever logs in with this name has to choose
    """;
var arguments = new Queue<string>(args);
var options = new ServerOptions
{
    DataFolder = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Mirevo", "server-alone"),
    ConfigFolder = FindConfig(),
    RunToken = "",
    HasVoice = true,
    SendCode = static (number, code) => Console.WriteLine($"Message to {number}: your code is {code}."),
};
while (arguments.TryDequeue(out var name))
{
    if (name is "--help" or "-h")
    {
        Console.WriteLine(usage);
        return 0;
    }
    if (!arguments.TryDequeue(out var value))
        return Usage($"{name} needs a value.");
    switch (name)
    {
        case "--port" when ushort.TryParse(value, out var port):
            options = options with { Port = port };
            break;
        case "--data":
            options = options with { DataFolder = value };
            break;
        case "--config":
            options = options with { ConfigFolder = value };
            break;
        case "--token":
            options = options with { RunToken = value };
            break;
        case "--confirm" when bool.TryParse(value, out var confirm):
            options = options with { ConfirmMatches = confirm };
            break;
        case "--resources" when value.Split('=', 2) is [{ Length: > 0 } version, var address]:
            options = options with { Resources = version, ResourceAddress = address };
            break;
        case "--now" when DateTime.TryParse(value, CultureInfo.InvariantCulture, out var now):
            options = options with { Clock = new MovedClock(now) };
            break;
        case "--events" when value == "all":
            options = options with { AllEvents = true };
            break;
        case "--voice" when value == "matches":
            options = options with { HasVoiceInMatchesOnly = true };
            break;
        case "--takeover" when bool.TryParse(value, out var canTakeOver):
            options = options with { CanTakeOver = canTakeOver };
            break;
        case "--rules":
            try
            {
                options = options.With(value);
            }
            catch (FormatException fault)
            {
                return Usage(fault.Message);
            }
            break;
        case "--roles" when value.Split('=', 2) is [{ Length: > 0 } login, { Length: > 0 } accounts]:
            options = options with { Roles = new Dictionary<string, string[]> { [login] = accounts.Split(',') } };
            break;
        default:
            return Usage($"{name} {value} is not understood.");
    }
}

if (!Directory.Exists(options.ConfigFolder))
    Console.Error.WriteLine("Without the game's configuration there are no matches. Build the game, or say with --config where it is.");

LocalServerHost server;
try
{
    server = new LocalServerHost(options);
}
catch (SocketException error)
{
    Console.Error.WriteLine($"Port {options.Port} can't be used ({error.Message}). Choose another one with --port.");
    return 1;
}
using var stop = new ManualResetEventSlim();
Console.CancelKeyPress += (_, pressed) =>
{
    pressed.Cancel = true;
    stop.Set();
};
Console.WriteLine($"Listening on {server.Address}. Ctrl+C stops.");
if (server.ContactService is { } service)
    Console.WriteLine($"Contact details go to {service}. Clients find it as \"profileService\" in their secrets.json.");
stop.Wait();
server.Dispose();
return 0;

// The game's last build has it, be it a Debug or a Release one. Copies for players lie deeper, and may be old.
static string? FindConfig()
{
    var builds = Path.Combine(AppContext.BaseDirectory, "../../../../Mirevo.Desktop/bin");
    var framework = Path.GetFileName(Path.TrimEndingDirectorySeparator(AppContext.BaseDirectory));
    return new[] { "Debug", "Release" }
        .Select(build => new DirectoryInfo(Path.Combine(builds, build, framework, "StreamingAssets", "Config")))
        .Where(static folder => folder.Exists)
        .MaxBy(static folder => folder.EnumerateFiles("*", SearchOption.AllDirectories).Max(static file => (DateTime?)file.LastWriteTimeUtc))
        ?.FullName;
}

int Usage(string problem)
{
    Console.Error.WriteLine(problem);
    Console.Error.WriteLine(usage);
    return 2;
}
