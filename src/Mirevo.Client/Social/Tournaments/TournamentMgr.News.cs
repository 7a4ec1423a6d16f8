namespace Mirevo.Client.Social;

/// <summary>What the server tells of cups. After each match, and when a day begins, it tells everything anew.</summary>
public partial class TournamentMgr
{
    /// <summary>Monthly cups end with this digit.</summary>
    const int MonthDigit = 4;

    const uint MatchGoesOn = 0;

    /// <summary>The match that ended last was one of this tournament, and its points aren't counted yet; 0 for none.</summary>
    ulong _pvpEndTournamentId, _pvpEndId;

    [CsTcpMsgCallback(CSMsgID.NtfCurrentTournaments)]
    void NtfNewTournament(CSNtfCurrentTournament news)
    {
        _globalPoint = news.Points.GetValueOrDefault(TournamentPointId);
        _pvpEndTournamentId = 0; // these points include those of the last match
        _allTournamentPackInfoDict.Clear();
        foreach (var record in news.Tournaments.Values)
            AddGroupOf(record.Id)?.StatusInfo.Learn(record);
        CupsCameDlg.Invoke();
        OnTournamentStatusChange.Invoke();
    }

    /// <summary>Those that the player knew already go on as they were.</summary>
    [CsTcpMsgCallback(CSMsgID.NtfTournamentBegin)]
    void NtfTournamentBegin(CSTcpMsg msg)
    {
        foreach (var begun in msg.Ntf.TournamentBegin?.NewTournaments ?? [])
            AddGroupOf(begun.Id);
        if (_allTournamentPackInfoDict.Values.Any(static cup => IsOfMonth(cup.TournamentId) && TournamentUtility.IsAlreadyEnd(cup, out _)))
            _globalPoint = 0;
        CupsCameDlg.Invoke();
        Sound("seasonpopup");
        OnTournamentStatusChange.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfTournamentEnd)]
    void NtfTournamentEnd(CSNtfTournamentEnd end)
    {
        if (IsOfMonth(end.TournamentId))
            _globalPoint = 0;
        if (end.Reason == SOURCE.AllTournamentClassCancel)
            GetTournamentPackInfoById(end.TournamentId)?.Cancel();
        OnTournamentStatusChange.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfEnrollBegin)]
    void NtfTournamentEnrollBegin(CSTcpMsg msg) => OnTournamentStatusChange.Invoke();

    [CsTcpMsgCallback(CSMsgID.NtfEnrollEnd)]
    void NtfTournamentEnrollEnd(CSTcpMsg msg)
    {
        foreach (var tournament in msg.Ntf.TournamentEnrollEnd?.Tournaments ?? [])
            foreach (var division in tournament.ClassGroups)
                GetTournamentPackInfoById(tournament.Id)?.SetClassGroup(division);
        OnTournamentStatusChange.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfTournamentOut)]
    void NtfTournamentOut(CSNtfTournamentOut news)
    {
        if (GetTournamentPackInfoById(news.Id)?.GetRoundPackInfoById(news.RoundId) is not { } round)
            return;
        var status = GetTournamentPackInfoById(news.Id)!.StatusInfo;
        (status.CurRoundInfo, status.LastGameId, status.OutState) = (round, round.GetLastGameId(), true);
        Sound("rounddefeat");
        OnTournamentStatusChange.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfRoundEnd)]
    void NtfRoundEnd(CSNtfTournamentRoundEnd news)
    {
        if (GetTournamentPackInfoById(news.TournamentId) is not { } tournament
            || tournament.GetClassPackInfoById(tournament.GetRoundPackInfoById(news.RoundId)?.BelongClass ?? 0) is not { } division)
            return;
        if (news.Groups.Values.Any(group => group.Players.ContainsKey(SelfPlayerInfo.UserId ?? ""))
            && tournament.GetRoundPackInfoById(division.GetRoundIdByNum(division.GetRoundNumByRoundId(news.RoundId) + 1)) is { } next)
            tournament.StatusInfo.UpdateCurRound(next);
        tournament.AddBattleGroupsData(division, news.Groups);
        OnTournamentStatusChange.Invoke();
    }

    /// <summary>
    /// Where a round is one match, the place in it is the place in the round. Of matches whose end comes over their own link the lobby
    /// tells the new points and places itself.
    /// </summary>
    [CsTcpMsgCallback(CSMsgID.NtfPvpStatus)]
    void NtfPvpStatus(CSNtfPvpStatus match)
    {
        if (match is not { Observer: false, Status: not MatchGoesOn } || match.PvpId == _pvpEndId)
            return;
        (_pvpEndTournamentId, _pvpEndId) = (match.TournamentId, match.PvpId);
        if (GetTournamentPackInfoById(match.TournamentId) is { } tournament
            && tournament.GetRoundPackInfoById(tournament.GetGamesPackInfoById(match.TournamentGameId)?.BelongRound ?? 0) is { } round
            && round.RoundData.TournamentGamesIds.Count == 1
            && match.CampResult?.Camp.FirstOrDefault(camp => camp.PlayerStat.Any(player => SelfPlayerInfo.IsSelf(player.Id))) is { } own)
            tournament.StatusInfo.UpdatePvpRank(round.Id, own.Rank + 1);
    }

    /// <summary>Counts the points of a match, once: its results can be opened again.</summary>
    [CsTcpMsgCallback(CSMsgID.RspGetEvalAward)]
    void GetEvalAward(CSRspGetEvalAward results)
    {
        if (_pvpEndTournamentId == 0)
            return;
        foreach (var award in results.PlayerAwards.GetValueOrDefault(SelfPlayerInfo.UserId ?? "")?.Awards ?? [])
            switch (GoodsData.GetGoodsData(award.Id, ITEMTYPE.Null)?.Type)
            {
                case ITEMTYPE.TournamentPointPart or ITEMTYPE.TournamentPointRound:
                    GetTournamentPackInfoById(_pvpEndTournamentId)?.StatusInfo.AddTournamentAward(award.Id, award.Count);
                    break;
                case ITEMTYPE.TournamentPointGlobal when award.Id == TournamentPointId:
                    _globalPoint += award.Count;
                    break;
            }
        _pvpEndTournamentId = 0;
        OnTournamentStatusChange.Invoke();
    }

    /// <summary>Matches have sounds of their own, also for who is out.</summary>
    static void Sound(string name)
    {
        if (!OnlineState.InMatch)
            AudioManager.PlayEffect($"Sound/UI:{name}");
    }

    static bool IsOfMonth(ulong id) => id % 10 == MonthDigit;

    /// <summary>With a tournament come all others of its group.</summary>
    /// <returns>Null if the tables don't have it.</returns>
    TournamentPackInfo? AddGroupOf(ulong id)
    {
        if (CfgDataMgr.TournamentDataDict.Count == 0)
            CfgDataMgr.InitTournamentData();
        if (GetTournamentPackInfoById(id) == null && CfgDataMgr.Instance.TryGetTournamentData(id, out var row)
            && CfgDataMgr.Instance.TryGetTournamentGroupDatas(row.ChampionshipGroup, out var group))
            foreach (var member in group)
                if (!_allTournamentPackInfoDict.ContainsKey(member.TournamentId))
                    Learn(TournamentPackInfo.Create(member));
        return GetTournamentPackInfoById(id);
    }
}
