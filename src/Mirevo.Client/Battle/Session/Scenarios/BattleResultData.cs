namespace Mirevo.Client.Battle;

/// <summary>How a match ended.</summary>
public class BattleResultData
{
    /// <summary>0 if nobody knows.</summary>
    public uint WinCamp;

    /// <summary>The best first.</summary>
    public readonly List<CSDTCampData> TeamResult = [];

    /// <returns>0 for the best, and for a side that isn't there.</returns>
    public uint GetRank(uint camp) => TeamResult.Find(side => side.Camp == camp)?.Rank ?? 0;
}
