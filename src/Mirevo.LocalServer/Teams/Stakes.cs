namespace Mirevo.LocalServer.Teams;

/// <summary>What players put in before a match.</summary>
static class Stakes
{
    const int Most = 9999;

    /// <summary>The cast puts in its share, but not any sum.</summary>
    public const int MostOfCast = 200;

    /// <summary>Whether a player may ask for this in a room. Prizes are in candy, so stakes are too.</summary>
    public static bool IsProper(BountySetting? bounty) => bounty is null or { CurrencyId: 0 } or { CurrencyMax: <= 0 }
        || bounty is { CurrencyId: (int)NewPlayer.Candy, CurrencyMin: >= 0, CurrencyMax: <= Most }
        && bounty.CurrencyMin <= bounty.CurrencyMax;

    /// <summary>Null for a room without a bounty, as the client expects it.</summary>
    public static CSDTBetData? Describe(this Team team) => team.HasStakes ? new() { BetFromPlayers = { team.Stakes } } : null;

    /// <returns>False for a stake that the room doesn't take, or that the player can't afford.</returns>
    public static bool TryStake(this Team team, Account player, int stake)
    {
        if (!team.HasStakes || stake < team.Setting.Bounty.CurrencyMin || stake > team.Setting.Bounty.CurrencyMax
            || player.Save.CountOf((uint)team.Setting.Bounty.CurrencyId) < stake)
            return false;
        team.Stakes[player.Id] = stake;
        return true;
    }

    /// <summary>
    /// Whoever of the cast hasn't staked yet does so, carefully. Everybody hears of all stakes: before that, clients count none.
    /// </summary>
    public static void StakeForCast(this Team team)
    {
        if (!team.HasStakes)
            return;
        var (least, most) = (team.Setting.Bounty.CurrencyMin, Math.Min(team.Setting.Bounty.CurrencyMax, MostOfCast));
        foreach (var member in team.Members.Where(member => member.Cast != null && !member.IsAi))
            team.Stakes.TryAdd(member.Id, least + Random.Shared.Next(Math.Max(0, most - least) / 2));
        team.Notify(CSMsgID.NtfBetonBounty, new CSNtfBetOnBounty { BetData = team.Describe() });
    }
}
