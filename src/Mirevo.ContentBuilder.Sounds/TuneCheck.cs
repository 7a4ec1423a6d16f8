namespace Mirevo.ContentBuilder;

/// <summary>
/// Whoever changes a tune hears it alone. Beside the others it must neither shout nor whisper, least of all at its beginning, which is
/// often all that is heard of it; it must not pause, and not begin again and again.
/// </summary>
static class TuneCheck
{
    /// <summary>In LUFS.</summary>
    const double Softest = -21, Loudest = -15;

    /// <summary>In decibels: softer than that, players hear nothing.</summary>
    const double Silence = -45;

    /// <summary>In seconds. A match lasts half an hour, and its players come back every evening.</summary>
    const int ShortestReturn = 50;

    const int Opening = 8 * Synth.Rate, LongestPause = Synth.Rate / 2, Block = Synth.Rate / 20;

    /// <summary>What is wrong with a tune as it is written; null if nothing is.</summary>
    public static string? FaultOf(Melody melody)
    {
        var (seconds, head, place) = melody.SoonestReturn();
        return seconds >= ShortestReturn ? null : FormattableString.Invariant(
            $"'{head}' begins a section and is back after {seconds:0.0} s in {place}: let something else be heard for {ShortestReturn} s");
    }

    /// <summary>What is wrong with a finished tune; null if nothing is.</summary>
    public static string? FaultOf(float[][] sides)
    {
        var opening = Math.Min(Opening, sides[0].Length);
        foreach (var (what, loud) in new[] { ("it", Loudness.Of(sides, music: true)),
            ("its beginning", Loudness.Of([.. sides.Select(side => side[..opening])], music: true)) })
            if (loud is < Softest or > Loudest)
                return FormattableString.Invariant($"{what} has {loud:0.0} LUFS, not between {Softest} and {Loudest}");
        var pause = PauseOf(sides);
        return pause > LongestPause
            ? FormattableString.Invariant($"it is silent for {pause / (double)Synth.Rate:0.0} s") : null;
    }

    /// <summary>Samples of the longest silence, also across the end of the loop.</summary>
    static int PauseOf(float[][] sides)
    {
        int blocks = sides[0].Length / Block, pause = 0, longest = 0;
        for (var i = 0; i < blocks * 2; i++)
        {
            pause = IsSilent(sides, i % blocks * Block) ? pause + Block : 0;
            longest = Math.Max(longest, pause);
        }
        return longest;
    }

    static bool IsSilent(float[][] sides, int start)
    {
        var power = 0d;
        foreach (var side in sides)
            foreach (var sample in side.AsSpan(start, Block))
                power += sample * sample;
        return 10 * Math.Log10(power / (Block * sides.Length)) < Silence;
    }
}
