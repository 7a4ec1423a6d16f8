namespace Mirevo.Client.Battle;

/// <summary>What the client and the battle server tell each other beside the match itself.</summary>
public partial class BattleState2
{
    /// <summary>Gives the match up. Watching players can't.</summary>
    public void SendPlayerEscape()
    {
        if (BattleLogicHelper.CreateInfo is not { } info || info.IsOfflineModel)
            ProcessLeaveBattle();
        else if (!info.IsWatch)
            BattleConnector.SendMsgUntilSuccess(new CSTcpMsg(CSMsgID.ReqLeaveGameEarly, new CSReqLeaveGameEarly()), msg =>
            {
                if (msg?.Rsp.ErrCode == RESULT.Success)
                    ProcessLeaveBattle();
            }, isRepeat: true);
    }

    public void WatchPlayerLeaveBattle()
    {
        if (BattleLogicHelper.CreateInfo is not { IsOfflineModel: false })
            ProcessLeaveBattle();
        else
            BattleConnector.SendMsgUntilSuccess(new CSTcpMsg(CSMsgID.ReqQuitObserve, new CSReqQuitObserve()), isRepeat: true);
    }

    /// <param name="Pross">In percent.</param>
    public void RequestCurPross(uint Pross) =>
        BattleConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqLoadingProgress, new CSReqLoadingProgress { Progress = Pross }));

    /// <summary>Tells everybody that the player has loaded.</summary>
    public void ReqPlayerReady() => BattleConnector.SendMsgUntilSuccess(new CSTcpMsg(CSMsgID.ReqPvpPlayerReady));

    /// <summary>Tells the server that the match can begin for the player.</summary>
    public void RequestGameReady() => BattleConnector.SendMsgUntilSuccess(new CSTcpMsg(CSMsgID.ReqPvpClientReady));

    /// <summary>Asks how many people watch the match.</summary>
    public void FreshObservePlayerCount()
    {
        if (_creatInfo is { IsOfflineModel: false } match && BattleConnector.Instance.State == BattleConnector.ConnectionState.Online)
            BattleConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqGetObserveInfo, new CSReqGetObserveInfo { PvpIds = { match.BattleId } }));
    }

    /// <summary>Logs out, whichever button of the question it was.</summary>
    public void OnClickQuitBattle(ButtonType bt) => OnlineState.ProcessLogout(false, false, false, false);

    /// <summary>Records what the player did, for the makers of the modes.</summary>
    public void SendBattleQuorrInfo(QUORRTYPE tp, List<long> paramList)
    {
        if (BattleLogicHelper.CreateInfo is { IsOfflineModel: false, IsWatch: false })
            BattleConnector.SendMsgUntilSuccess(new CSTcpMsg(CSMsgID.ReqQuorrEvent,
                new CSReqQuorrEvent { QuorrType = tp, QuorrParamList = { paramList } }), isRepeat: true);
    }

    [CsTcpMsgCallback(CSMsgID.RspQuitObserve)]
    void OnWatchPlayerLeaveBattleRsp(CSTcpMsg msg)
    {
        if (msg.Rsp.ErrCode != RESULT.Success)
            return;
        SpectatorMgr.Instance.AllBoxRecordTimer(isEnd: true);
        ProcessLeaveBattle();
    }

    [CsTcpMsgCallback(CSMsgID.RspGetObserveInfo)]
    void OnFreshObservePlayerCountRsp(CSTcpMsg msg)
    {
        if (msg.Rsp is { ErrCode: RESULT.Success, GetObserveInfo.Info: [var match, ..] } && UIBattleInfoPanel.HasInstance)
            UIBattleInfoPanel.Instance.OnFreshObservePlayerCount(match.ObserveCount);
    }

    [CsTcpMsgCallback(CSMsgID.NtfPvpPlayerReady)]
    void NtfPlayerReady(CSNtfPvpPlayerReady ready)
    {
        BattleLoadingState2.Instance.AddReadyPlayer(ready.Id);
        BattleLoadingState2.Instance.UpdateOtherProgress(BattleLoadingState2.Instance.GetPlayerIdByIdx(ready.Id), 100);
    }

    [CsTcpMsgCallback(CSMsgID.NtfLoadingProgress)]
    void NtfPlayerProgress(CSNtfLoadingProgress loading) =>
        BattleLoadingState2.Instance.UpdateOtherProgress(loading.Index, loading.Progress);

    [CsTcpMsgCallback(CSMsgID.NtfLeaveGameEarly)]
    void OnPlayerEscapeNtf(CSNtfLeaveGameEarly left)
    {
        if (BattleWorld.instance?.cppCoreDefine is null
            || BattleLogicHelper.GetPlayer(left.PlayerIndex) is not { } player)
            return;
        player.IsEscape = true;
        var change = new PlayerDataUpdateEvent { DataType = PlayerDataUpdateEvent.Type.Escape, PlayerPresenter = player.playerCPPCore };
        BattleLogicHelper.EventQueue.DispatchPlayerDataUpdateEvent(ref change);
    }
}
