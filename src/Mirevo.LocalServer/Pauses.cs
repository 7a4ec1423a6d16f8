namespace Mirevo.LocalServer;

/// <summary>How long everybody has to wait before saying something again.</summary>
/// <param name="atOnce">So many may be said before the first pause.</param>
sealed class Pauses(TimeProvider clock, int seconds, int atOnce = 1)
{
    const int LinesAtOnce = 30;

    readonly Dictionary<(string Player, CHATTYPE Channel), long> _ends = [];

    /// <summary>Nobody who types notices them. A program that floods others does.</summary>
    public static Pauses ForTalk(TimeProvider clock) => new(clock, 1, LinesAtOnce);

    /// <param name="next">When the player may speak again, in Unix seconds.</param>
    /// <returns>False while the last pause isn't over.</returns>
    public bool TryBegin(string player, CHATTYPE channel, out long next)
    {
        var now = Calendar.Now(clock);
        var end = Math.Max(now, _ends.GetValueOrDefault((player, channel)));
        if (end > now + seconds * atOnce) // a clock that was set back must not make anybody wait for it
            end = now;
        var isOver = end <= now + seconds * (atOnce - 1);
        if (isOver)
            _ends[(player, channel)] = end += seconds;
        next = Math.Max(now, end - seconds * (atOnce - 1));
        return isOver;
    }
}
