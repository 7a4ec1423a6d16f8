namespace Mirevo.Client.Battle;

/// <summary>What the last match was worth to everybody who took part. The lobby server knows it only after a question.</summary>
public partial class PvpStatusManager
{
    CSRspGetEvalAward? _evalAward;
    ulong _awardedMatch;

    public static bool IsMoney(Award award) => KindOf(award) == ITEMTYPE.Money;

    /// <param name="robotRanks">Places of computer players, whose awards are asked by place.</param>
    public void ReqSettleMentAwards(ulong pvpId, List<uint> robotRanks)
    {
        if (pvpId != _awardedMatch)
            (_awardedMatch, _evalAward) = (pvpId, null);
        if (pvpId == 0)
            return;
        Hall.Ask(new CSReqGetEvalAward { PvpId = pvpId, RobotRankList = { robotRanks } }, (CSRspGetEvalAward awards) => _evalAward = awards,
            ended: _ => OnPvpDataDlg.Invoke(), quiet: true);
    }

    public int GetAwardByRabot(uint rank) => (int)(First(_evalAward?.RobotAwards.GetValueOrDefault(rank))?.Count ?? 0);

    /// <param name="campPlayerCount">Players in the same camp.</param>
    public int GetEvalAwardCount(string playerId, int campPlayerCount, EnumCampShowType showType)
    {
        if (campPlayerCount <= 1 && showType != EnumCampShowType.TournamentAward && SelfPlayerInfo.IsSelf(playerId)
            && pvpStatuDatas is { } status) // gone when the player comes back to the results
            return (int)status.Award.Where(static award => award.Para.Count == 0 && IsMoney(award)).Sum(static award => award.Count);
        var awards = _evalAward?.PlayerAwards.GetValueOrDefault(playerId);
        var points = showType == EnumCampShowType.TournamentAward
            ? awards?.Awards.FirstOrDefault(award => KindOf(award) == ITEMTYPE.TournamentPointGlobal) : null;
        return (int)((points ?? First(awards))?.Count ?? 0);
    }

    /// <summary>What the player earned on a map that plays for money; null for none.</summary>
    public Award? GetPvpIncomes(string playerId) => First(_evalAward?.PvpIncomes.GetValueOrDefault(playerId));

    /// <summary>What everybody played for; null for nothing.</summary>
    public Award? GetTotalJackpot() =>
        _evalAward?.TotalJackpot?.Awards.Any(award => award.Count != 0) == true ? First(_evalAward.TotalJackpot) : null;

    /// <summary>Bonus in hundredths of a percent. <see cref="GetBufferRate"/> comes from activities.</summary>
    public int GetGoodsRate(string playerId) => (int)(_evalAward?.PlayerRates.GetValueOrDefault(playerId) ?? 0);

    /// <inheritdoc cref="GetGoodsRate"/>
    public int GetBufferRate(string playerId) => (int)(_evalAward?.BuffRates.GetValueOrDefault(playerId) ?? 0);

    static Award? First(CSDTEvalAward? awards) => awards?.Awards.FirstOrDefault();

    static ITEMTYPE? KindOf(Award award) => CfgDataMgr.Instance.GetItemBaseData(award.Id)?.Type;
}
