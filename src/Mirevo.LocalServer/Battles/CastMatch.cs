using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Battles;

/// <summary>Plays a match that nobody has to see. Who watches the same seed sees the same places.</summary>
static class CastMatch
{
    const int Players = 8;
    static readonly TimeSpan _step = TimeSpan.FromMinutes(1);

    /// <returns>The seats, the winner's first.</returns>
    public static int[] Play(BattleData data, PVPMODE mode, int seed)
    {
        using var match = new MatchHost(data.Content, new MatchSetup
        {
            Rules = data.Find(new(mode))!,
            Seed = seed,
            Seats = [.. Enumerable.Range(0, Players).Select(seat => new Seat { Uid = "", Team = seat, Grade = BotGrade.Normal })],
            KeepFightLogs = false,
        });
        while (!match.IsOver)
            match.Update(_step);
        return [.. match.State.Players.OrderBy(player => player.Rank).Select(player => player.Index)];
    }
}
