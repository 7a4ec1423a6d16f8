using System.Globalization;

namespace Mirevo.Desktop;

/// <summary>The command line.</summary>
sealed record Options
{
    public const string Usage = """
        mirevo                           starts the game
          --size 1334x750                size of the window
          --fullscreen                   on the whole screen
          --language <code>              such as en or zh, from now on
          --mute                         without sound
          --account <label>              logs in as this player of the machine, who is made when missing
          --server <host:port>           plays on another server than the one inside the program
          --data <folder>                keeps everything there: a fresh start, or a second player on one machine
          --edition <name>               the game as another channel publishes it: maker, messenger, regional, store
          --channel <id>                 only the channel's number, for single rules
          --no-open                      writes addresses and folders to the log in place of opening them
          --link <address>               joins a team for another program: "?teamId=5&token=abc&scheme=arena"
          --host-script <file>           other answers of the host, for trying what seldom happens

          --shot <name> <picture.png>    draws one thing alone and ends: a figure (h001, h001_c2), a scene (Scene_3_0),
                                         an effect (hit_crit), a window (UIPopupTips),
                                         or one of the arrangements battle, board, lobby, figures and windows (all of them)
          --at <seconds>                 moment of the shot, 1 if left out
          --show <name>                  opens the same in a running window
          --gallery [page]               shows all widgets, with steps to try them
          --rich                         as a graphics card would draw it, however long that takes here
          --frames <number>              ends after so many pictures, for measuring
          --drive                        is played by a program, which sends commands through the input
          --version                      number of this build
          --help                         this text
        """;

    public int Width { get; private init; } = 1334;
    public int Height { get; private init; } = 750;
    public bool IsFullScreen { get; private init; }
    public string? Language { get; private init; }
    public bool IsMute { get; private init; }

    public string? Account { get; private init; }
    public string? Server { get; private init; }
    public string? DataFolder { get; private init; }
    public string? Edition { get; private init; }
    public string? Channel { get; private init; }
    public string? Link { get; private init; }
    public string? HostScript { get; private init; }
    public bool OpensNothing { get; private init; }

    /// <summary>Null starts the game.</summary>
    public string? Shot { get; private init; }

    public string Picture { get; private init; } = "";

    /// <summary>In seconds.</summary>
    public float Moment { get; private init; } = 1;

    /// <summary>Null starts the game.</summary>
    public string? Show { get; private init; }

    /// <summary>0 goes on until the window is closed.</summary>
    public int Frames { get; private init; }

    public bool IsDriven { get; private init; }

    public bool IsRich { get; private init; }
    public bool WantsVersion { get; private init; }
    public bool WantsHelp { get; private init; }

    /// <summary>For pictures: nothing is started beside the program, and nothing opened.</summary>
    public Options WithoutServer() => this with { Server = "127.0.0.1:1", OpensNothing = true };

    /// <exception cref="FormatException">With a sentence for the player.</exception>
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
                "--gallery" => options with { Show = args.ElementAtOrDefault(i + 1) is { } page && !page.StartsWith('-') ? $"gallery-{args[++i]}" : "gallery" },
                "--frames" => options with { Frames = Number(After("--frames")) },
                "--drive" => options with { IsDriven = true },
                "--at" => options with { Moment = Seconds(After("--at")) },
                "--size" => WithSize(options, After("--size")),
                "--fullscreen" => options with { IsFullScreen = true },
                "--language" => options with { Language = After("--language") },
                "--mute" => options with { IsMute = true },
                "--account" => options with { Account = After("--account") },
                "--server" => options with { Server = Address(After("--server")) },
                "--data" => options with { DataFolder = After("--data") },
                "--edition" => options with { Edition = After("--edition") },
                "--channel" => options with { Channel = After("--channel") },
                "--link" => options with { Link = After("--link") },
                "--host-script" => options with { HostScript = After("--host-script") },
                "--no-open" => options with { OpensNothing = true },
                var unknown => throw new FormatException($"'{unknown}' is no option of the game."),
            };
        return options;

        string After(string option) => ++i < args.Length ? args[i] : throw new FormatException($"{option} lacks a value.");
    }

    static float Seconds(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var seconds) && seconds >= 0
        ? seconds
        : throw new FormatException($"'{text}' is no time in seconds.");

    static string Address(string text) => text.Split(':') is [{ Length: > 0 }, var port] && ushort.TryParse(port, out _)
        ? text
        : throw new FormatException($"'{text}' is no server such as 127.0.0.1:7001.");

    static int Number(string text) => int.TryParse(text, out var number) && number > 0 ? number : throw new FormatException($"'{text}' is no number above 0.");

    static Options WithSize(Options options, string text)
    {
        if (text.Split('x') is [var width, var height] && int.TryParse(width, out var x) && int.TryParse(height, out var y) && x is > 0 and < 16384 && y is > 0 and < 16384)
            return options with { Width = x, Height = y };
        throw new FormatException($"'{text}' is no size such as 1334x750.");
    }
}
