namespace Mirevo.Client.Social;

/// <summary>What the server tells of cups. After each match, and when a day begins, it tells everything anew.</summary>
public partial class TournamentMgr
{
    /// <summary>Monthly cups end with this digit.</summary>
    const int MonthDigit = 4;

    [CsTcpMsgCallback(CSMsgID.NtfCurrentTournaments)]
    void NtfNewTournament(CSTcpMsg msg)
    {
        if (msg.Ntf.CurrentTournament is not { } news)
            return;
        _globalPoint = news.Points.GetValueOrDefault(TournamentPointId);
        _allTournamentPackInfoDict.Clear();
        foreach (var record in news.Tournaments.Values)
            Add(record.Id)?.StatusInfo.Learn(record);
        SelfPlayerInfo.CheckTournamentStatusChange();
        OnTournamentStatusChange.Invoke();
    }

    /// <summary>Those that the player knew already go on as they were.</summary>
    [CsTcpMsgCallback(CSMsgID.NtfTournamentBegin)]
    void NtfTournamentBegin(CSTcpMsg msg)
    {
        foreach (var begun in msg.Ntf.TournamentBegin?.NewTournaments ?? [])
            Add(begun.Id);
        AudioManager.PlayEffect("Sound/UI:seasonpopup");
        OnTournamentStatusChange.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfTournamentEnd)]
    void NtfTournamentEnd(CSTcpMsg msg)
    {
        if (msg.Ntf.TournamentEnd is not { } end)
            return;
        if (end.TournamentId % 10 == MonthDigit)
            _globalPoint = 0;
        if (end.Reason == SOURCE.AllTournamentClassCancel)
            foreach (var division in GetTournamentPackInfoById(end.TournamentId)?.ClassDataDict.Values
                ?? Enumerable.Empty<TournamentClassPackInfo>())
                division.IsCancel = true;
        OnTournamentStatusChange.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfEnrollBegin)]
    void NtfTournamentEnrollBegin(CSTcpMsg msg) => OnTournamentStatusChange.Invoke();

    [CsTcpMsgCallback(CSMsgID.NtfEnrollEnd)]
    void NtfTournamentEnrollEnd(CSTcpMsg msg)
    {
        foreach (var tournament in msg.Ntf.TournamentEnrollEnd?.Tournaments ?? [])
            foreach (var division in tournament.ClassGroups)
                if (GetTournamentPackInfoById(tournament.Id)?.GetClassPackInfoById(division.ClassId) is { } known)
                {
                    known.IsCancel = division.Cancel;
                    known.SetBattleGroups(division.Groups);
                }
        OnTournamentStatusChange.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfTournamentOut)]
    void NtfTournamentOut(CSTcpMsg msg)
    {
        if (msg.Ntf.TournamentOut is not { } news
            || GetTournamentPackInfoById(news.Id)?.GetRoundPackInfoById(news.RoundId) is not { } round)
            return;
        var status = GetTournamentPackInfoById(news.Id)!.StatusInfo;
        (status.CurRoundInfo, status.LastGameId, status.OutState) = (round, round.GetLastGameId(), true);
        AudioManager.PlayEffect("Sound/UI:rounddefeat");
        OnTournamentStatusChange.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfRoundEnd)]
    void NtfRoundEnd(CSTcpMsg msg)
    {
        if (msg.Ntf.TournamentRoundEnd is not { } news || GetTournamentPackInfoById(news.TournamentId) is not { } tournament
            || tournament.GetClassPackInfoById(tournament.GetRoundPackInfoById(news.RoundId)?.BelongClass ?? 0) is not { } division)
            return;
        division.SetBattleGroups(news.Groups);
        if (news.Groups.Values.Any(group => group.Players.ContainsKey(SelfPlayerInfo.UserId ?? ""))
            && division.ClassData.TournamentRoundIds.ElementAtOrDefault(division.GetRoundNumByRoundId(news.RoundId)) is not 0 and var next)
            (tournament.StatusInfo.CurRoundInfo, tournament.StatusInfo.LastGameId) = (tournament.GetRoundPackInfoById(next), 0);
        OnTournamentStatusChange.Invoke();
    }

    /// <summary>Null if the tables don't have it.</summary>
    TournamentPackInfo? Add(ulong id)
    {
        if (CfgDataMgr.TournamentDataDict.Count == 0)
            CfgDataMgr.InitTournamentData();
        if (GetTournamentPackInfoById(id) is { } known)
            return known;
        if (!CfgDataMgr.Instance.TryGetTournamentData(id, out var row))
            return null;
        var tournament = TournamentPackInfo.Create(row);
        Learn(tournament);
        return tournament;
    }
}
