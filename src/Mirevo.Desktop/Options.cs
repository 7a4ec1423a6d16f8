using System.Globalization;
using System.Net;
using System.Net.Sockets;

namespace Mirevo.Desktop;

/// <summary>The command line.</summary>
sealed record Options
{
    public const string Usage = """
        mirevo                           starts the game
          --size 1334x750                window size
          --fullscreen                   starts in full screen; F11 or Alt+Enter changes it
          --language <code>              changes the language, such as en or zh
          --mute                         no sound
          --account <label>              logs in as this player, and creates it if necessary
          --no-tutorial                  new players know the game already
          --server <host:port>           uses this server instead of the built-in one
          --data <folder>                keeps all files in this folder: for a fresh start or a second player
          --edition <name>               maker, messenger, regional or store
          --channel <id>                 changes only the edition's channel id
          --no-open                      logs addresses and folders instead of opening them
          --link <address>               joins a team as if started by another program: "?teamId=5&token=abc&scheme=arena"

          --shot <name> <picture.png>    saves a picture of one thing and exits: a figure (h001, h001_c2), a scene (Scene_3_0),
                                         an effect (hit_crit), a window (UIPopupTips),
                                         or battle, board, lobby, figures or windows (all of them);
                                         match is a real one against computers, match:7 always the same;
                                         several with commas between them are saved in a folder
          --at <seconds>                 time of the shot; default 1
          --show <name>                  opens the same thing in a window
          --gallery [page]               shows all widgets, with steps to try
          --rich                         full graphics quality, even if that is slow on this machine
          --frames <number>              exits after this many frames, for measurements
          --drive                        lets another program play, through commands on standard input
          --version                      prints the version
          --help                         prints this text
        """ + ForDevelopers;

#if FOR_PLAYERS
    const string ForDevelopers = "";
#else
    const string ForDevelopers = """

          --host-script <file>           replaces answers of the host, to test rare cases
          --rules <names>                what the built-in server asks for in some editions, such as "ages,phone":
                                         ages, phone (or phone-must, both with --edition messenger), events, takeover
        """;
#endif

    public int Width { get; private init; } = 1334;
    public int Height { get; private init; } = 750;
    public bool IsFullScreen { get; private init; }
    public string? Language { get; private init; }
    public bool IsMute { get; private init; }

    public string? Account { get; private init; }
    public bool HasTutorial { get; private init; } = true;
    public string? Server { get; private init; }
    public string? DataFolder { get; private init; }
    public string? Edition { get; private init; }
    public string? Channel { get; private init; }
    public string? Link { get; private init; }
    public string? HostScript { get; private init; }

    /// <summary>See <see cref="LocalServer.ServerOptions.With"/>.</summary>
    public string? Rules { get; private init; }

    public bool OpensNothing { get; private init; }

    /// <summary>If null, the game starts.</summary>
    public string? Shot { get; private init; }

    public string Picture { get; private init; } = "";

    /// <summary>Time of the shot in seconds.</summary>
    public float Moment { get; private init; } = 1;

    /// <summary>If null, the game starts.</summary>
    public string? Show { get; private init; }

    /// <summary>0 runs until the window is closed.</summary>
    public int Frames { get; private init; }

    public bool IsDriven { get; private init; }

    public bool IsRich { get; private init; }
    public bool WantsVersion { get; private init; }
    public bool WantsHelp { get; private init; }

    /// <summary>Whoever typed it reads what comes, and doesn't play.</summary>
    public bool IsAnswered => WantsHelp || WantsVersion || Shot != null || Frames > 0;

    /// <summary>For pictures: starts no server and opens nothing.</summary>
    public Options WithoutServer() => this with { Server = "127.0.0.1:1", OpensNothing = true };

    /// <exception cref="FormatException">Its message is meant for the player.</exception>
    public static Options Read(string[] args)
    {
        var options = new Options();
        var i = 0;
        for (; i < args.Length; i++)
            options = args[i] switch
            {
                "--help" or "-h" => options with { WantsHelp = true },
                "--version" => options with { WantsVersion = true },
                "--rich" => options with { IsRich = true },
                "--shot" => options with { Shot = After("--shot"), Picture = After("--shot") },
                "--show" => options with { Show = After("--show") },
                "--gallery" =>
                    options with { Show = args.ElementAtOrDefault(i + 1) is { } page && !page.StartsWith('-')
                        ? $"gallery-{args[++i]}" : "gallery" },
                "--frames" => options with { Frames = Number(After("--frames")) },
                "--drive" => options with { IsDriven = true },
                "--at" => options with { Moment = Seconds(After("--at")) },
                "--size" => WithSize(options, After("--size")),
                "--fullscreen" => options with { IsFullScreen = true },
                "--language" => options with { Language = After("--language") },
                "--mute" => options with { IsMute = true },
                "--account" => options with { Account = After("--account") },
                "--no-tutorial" => options with { HasTutorial = false },
                "--server" => options with { Server = Address(After("--server")) },
                "--data" => options with { DataFolder = After("--data") },
                "--edition" => options with { Edition = After("--edition") },
                "--channel" => options with { Channel = After("--channel") },
                "--link" => options with { Link = After("--link") },
#if !FOR_PLAYERS
                "--host-script" => options with { HostScript = After("--host-script") },
                "--rules" => options with { Rules = Known(After("--rules")) },
#endif
                "--no-open" => options with { OpensNothing = true },
                var unknown => throw new FormatException($"Unknown option '{unknown}'.\n\n{Usage}"),
            };
        return options;

        string After(string option) => ++i < args.Length ? args[i] : throw new FormatException($"{option} needs a value.");
    }

#if !FOR_PLAYERS
    static string Known(string rules)
    {
        _ = new LocalServer.ServerOptions { DataFolder = "" }.With(rules);
        return rules;
    }
#endif

    static float Seconds(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var seconds) && seconds >= 0
        ? seconds
        : throw new FormatException($"'{text}' isn't a time in seconds.");

    static string Address(string text)
    {
        if (text.Split(':') is not [{ Length: > 0 } host, var port] || !ushort.TryParse(port, out _))
            throw new FormatException($"'{text}' isn't a server address. Write it like 127.0.0.1:7001.");
        return host.Contains('.') ? text : $"{Find(host)}:{port}"; // the client takes a word without a dot for a file's name
    }

    static IPAddress Find(string host)
    {
        try
        {
            return Dns.GetHostAddresses(host, AddressFamily.InterNetwork)[0];
        }
        catch (SocketException)
        {
            throw new FormatException($"There is no server called '{host}'.");
        }
    }

    static int Number(string text) =>
        int.TryParse(text, out var number) && number > 0 ? number : throw new FormatException($"'{text}' isn't a number above 0.");

    static Options WithSize(Options options, string text)
    {
        if (text.Split('x') is [var width, var height] && int.TryParse(width, out var x) && int.TryParse(height, out var y)
            && x is > 0 and < 16384 && y is > 0 and < 16384)
            return options with { Width = x, Height = y };
        throw new FormatException($"'{text}' isn't a window size. Write it like 1334x750.");
    }
}
