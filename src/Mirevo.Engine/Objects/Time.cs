using System.Diagnostics;

namespace Mirevo.Engine;

/// <summary>All clocks, in seconds. They stand still within a frame, but for <see cref="Real"/>.</summary>
public static class Time
{
    /// <summary>A longer frame (a dragged window, a stopped debugger) counts as this much time of the game.</summary>
    public const float LongestStep = .25f;

    static Func<double> _clock = Started(Stopwatch.StartNew());
    static double _frameStart;

    /// <summary>Time of the game: stands while <see cref="Scale"/> is 0.</summary>
    public static double Now { get; private set; }

    public static float Delta { get; private set; }

    /// <summary>Real time as of the beginning of this frame.</summary>
    public static double UnscaledNow { get; private set; }

    public static float UnscaledDelta { get; private set; }

    /// <summary>Real time since the start, at this very moment.</summary>
    public static double Real => _clock();

    public static int Frame { get; private set; }

    public static float Scale { get; set; } = 1;

    /// <summary>Frames a second; 0 or less draws as often as the screen shows.</summary>
    public static int TargetRate { get; set; } = 60;

    /// <summary>Where the seconds come from. Tests put a clock of their own here.</summary>
    public static Func<double> Clock
    {
        get => _clock;
        set
        {
            _clock = value;
            _frameStart = _clock();
        }
    }

    internal static void BeginFrame()
    {
        var start = _clock();
        UnscaledDelta = (float)Math.Max(0, start - _frameStart);
        _frameStart = start;
        Delta = Math.Min(UnscaledDelta, LongestStep) * Scale;
        UnscaledNow += UnscaledDelta;
        Now += Delta;
        Frame++;
    }

    static Func<double> Started(Stopwatch watch) => () => watch.Elapsed.TotalSeconds;
}
