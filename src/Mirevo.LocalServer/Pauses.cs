namespace Mirevo.LocalServer;

/// <summary>How long everybody has to wait before saying something again.</summary>
sealed class Pauses(TimeProvider clock, int seconds)
{
    readonly Dictionary<(string Player, CHATTYPE Channel), long> ends = [];

    /// <param name="next">When the player may speak again, in Unix seconds.</param>
    /// <returns>False while the last pause isn't over.</returns>
    public bool TryBegin(string player, CHATTYPE channel, out long next)
    {
        var now = Calendar.Now(clock);
        next = ends.GetValueOrDefault((player, channel));
        if (now < next && next <= now + seconds) // a clock that was set back must not make anybody wait for it
            return false;
        ends[(player, channel)] = next = now + seconds;
        return true;
    }
}
