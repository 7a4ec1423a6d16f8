namespace Mirevo.Client.Economy;

/// <summary>Tiers of one class, which give the same at the end of a season.</summary>
/// <param name="Data">The award of the lowest of them.</param>
/// <param name="MaxCup">The highest.</param>
public sealed record SeasonCupGroup(RankSeasonEvalData Data, uint MaxCup)
{
    /// <summary>The player's best rank of this season belongs to it.</summary>
    public bool IsOwn =>
        CupDataMgr.Instance.GetCupDataByScore(SelfPlayerInfo.PlayerInfo.SeasonMaxMMR)?.Cup is { } own && Data.Cup <= own && own <= MaxCup;
}
