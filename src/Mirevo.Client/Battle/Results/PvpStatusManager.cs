namespace Mirevo.Client.Battle;

/// <summary>Hears how the player's matches end, and keeps the last result until it was shown.</summary>
public partial class PvpStatusManager : Singleton<PvpStatusManager>, IPlayerData
{
    /// <summary>Status of a match that goes on.</summary>
    const uint Running = 0;

    /// <summary>Raised when results of the history or awards of the last match have arrived.</summary>
    public readonly Signal OnPvpDataDlg = new();

    /// <summary>The player has played a match to its end, and gets what it was worth.</summary>
    public readonly Signal<CSNtfPvpStatus> Played = new();

    /// <summary>There is a result to show.</summary>
    public readonly Signal Ended = new();

    /// <summary>The others have played on without the player, and now everybody's place is known.</summary>
    public readonly Signal Decided = new();

    CSNtfPvpEnd? _pvpEndDatas;
    CSRspBattleCampResult? _battleCampResult;

    /// <summary>What the lobby server said about the last match; null when there is nothing to show.</summary>
    public CSNtfPvpStatus? pvpStatuDatas { get; private set; }

    /// <summary>A result that the player hasn't seen yet.</summary>
    public PvpCombatSettlement? pvpCombatSettlement { get; private set; }

    /// <summary>The change of the rank comes first, except for matches that aren't ranked.</summary>
    public bool ShowSettlement() => pvpStatuDatas is { Observer: false, TournamentId: 0 } status
        && CfgDataMgr.Instance.GetModeDataCfgInfo(status.Mode) is { ChangeMmr: true };

    /// <summary>Whether the match gave experience.</summary>
    public bool ShowLevelUp() =>
        pvpStatuDatas is { LeaveInAdvance: false, Observer: false, TournamentId: 0, Mode: not PVPMODE.Custom } status
        && CfgDataMgr.Instance.GetModeDataCfgInfo(status.Mode) is { ChangeExp: true };

    public override void Initialize()
    {
        Hear(BattleConnector.Instance.Network);
        Hear(HallConnector.Instance.Network);
    }

    /// <summary>A server that was away can have another address for the records of old matches.</summary>
    void IPlayerData.Login(CSRspLogin reply)
    {
        if (OnlineState.IsInstanceActive)
            ResManager.Instance.RenewAddresses();
    }

    [Order(-1)]
    void IPlayerData.Logout() => ClearPvpStatusData();

    public void ClearPvpStatusData() =>
        (pvpStatuDatas, _evalAward, _pvpEndDatas, pvpCombatSettlement, _battleCampResult) = (null, null, null, null, null);

    /// <summary>Asks how the match stands, before the player leaves it early.</summary>
    public void ReqBattleCampResuit()
    {
        if (pvpStatuDatas is not { LeaveInAdvance: false })
            return;
        BattleConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqBattleCampresult), msg =>
        {
            if (msg?.Rsp is not { ErrCode: RESULT.Success, BattleCampResult: { } camps })
                return;
            _battleCampResult = camps;
            BuildResult();
        });
    }

    /// <summary>The newest news of the camps. Null if there is nothing to show.</summary>
    public List<CSDTCampData>? GetListCampDatas()
    {
        if (pvpStatuDatas is not { LeaveInAdvance: false } status)
            return null;
        return _pvpEndDatas?.CampResult is { Camp.Count: > 0 } end
            ? [.. end.Camp] : [.. _battleCampResult?.CampData ?? status.CampResult?.Camp ?? []];
    }

    void BuildResult()
    {
        if (pvpStatuDatas != null)
            pvpCombatSettlement =
                PvpCombatSettlement.CreatPvpCombatSettlement(SelfPlayerInfo.PlayerInfo, pvpStatuDatas, GetListCampDatas());
    }

    /// <summary>It can also be the end of a match that the player left before this one.</summary>
    [CsTcpMsgCallback(CSMsgID.NtfPvpEnd)]
    void OnNtfPvpEnd(CSNtfPvpEnd end)
    {
        if (end.CampResult is null || pvpStatuDatas is not { Observer: false } status || status.PvpId != end.PvpId)
            return;
        _pvpEndDatas = end;
        BuildResult();
        Decided.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfPvpStatus)]
    void OnNtfPvpSatats(CSNtfPvpStatus status)
    {
        if (status.Result == RESULT.DifferentLoginDevice)
        {
            UIPopupDialog.Open1(Localization.GetText("Common_Prompt"), Localization.GetText("Team_39"),
                Localization.GetText("Common_Ok"), null);
            return;
        }
        if (status is { Mode: PVPMODE.Custom, CustomSubMode: >= BattleCreateInfo.FirstMeleeRule })
            status.MeleeRule = status.CustomSubMode / BattleCreateInfo.FirstMeleeRule;
        if (status.Status == Running)
        {
            var match = new BattleLoginParam { BattleId = status.PvpId, SvrAddr = status.PvpTCPSvrAddr };
            if (BattleConnector.Instance.State == BattleConnector.ConnectionState.Offline)
                BattleConnector.Instance.Enter(match);
            else
                BattleConnector.Instance.LoginParam = match;
            return;
        }
        if (pvpStatuDatas?.PvpId != status.PvpId)
            ClearPvpStatusData(); // of a match that the player left early, nothing is shown
        pvpStatuDatas = status;
        if (status.Observer)
            SpectatorMgr.Instance.AllBoxRecordTimer(isEnd: true);
        else
            Played.Invoke(status);
        BuildResult();
        Ended.Invoke();
    }
}
