using System.Globalization;

namespace Mirevo.Desktop;

/// <summary>The command line.</summary>
sealed record Options
{
    public const string Usage = """
        mirevo                           starts the game
          --size 1334x750                size of the window
          --shot <name> <picture.png>    draws one thing alone and ends: a figure (h001, h001_c2), a scene (Scene_3_0),
                                         an effect (hit_crit), a window (UIPopupTips),
                                         or one of the arrangements battle, board, lobby and figures
          --at <seconds>                 moment of the shot
          --show <name>                  opens the same in a running window
          --rich                         as a graphics card would draw it, however long that takes here
          --drive <folder>               is played by a program: commands come through the input, all files lie in the folder
          --help                         this text
        """;

    public int Width { get; private init; } = 1334;
    public int Height { get; private init; } = 750;

    /// <summary>Null starts the game.</summary>
    public string? Shot { get; private init; }

    public string Picture { get; private init; } = "";

    /// <summary>In seconds.</summary>
    public float Moment { get; private init; } = .3f;

    /// <summary>Null starts the game.</summary>
    public string? Show { get; private init; }

    /// <summary>Null lets the player play.</summary>
    public string? Drive { get; private init; }

    public bool IsRich { get; private init; }
    public bool WantsHelp { get; private init; }

    /// <exception cref="FormatException">With a sentence for the player.</exception>
    public static Options Read(string[] args)
    {
        var options = new Options();
        var i = 0;
        for (; i < args.Length; i++)
            options = args[i] switch
            {
                "--help" or "-h" => options with { WantsHelp = true },
                "--rich" => options with { IsRich = true },
                "--shot" => options with { Shot = After("--shot"), Picture = After("--shot") },
                "--show" => options with { Show = After("--show") },
                "--drive" => options with { Drive = After("--drive") },
                "--at" => options with { Moment = Seconds(After("--at")) },
                "--size" => WithSize(options, After("--size")),
                var unknown => throw new FormatException($"'{unknown}' is no option of the game."),
            };
        return options;

        string After(string option) => ++i < args.Length ? args[i] : throw new FormatException($"{option} lacks a value.");
    }

    static float Seconds(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var seconds) && seconds >= 0
        ? seconds
        : throw new FormatException($"'{text}' is no time in seconds.");

    static Options WithSize(Options options, string text)
    {
        if (text.Split('x') is [var width, var height] && int.TryParse(width, out var x) && int.TryParse(height, out var y) && x is > 0 and < 16384 && y is > 0 and < 16384)
            return options with { Width = x, Height = y };
        throw new FormatException($"'{text}' is no size such as 1334x750.");
    }
}
