namespace Mirevo.Client.Battle;

public partial class BattleState2
{
    /// <summary>Collects the server's messages while the old match is cleared up. The new one takes it.</summary>
    NetFrameProcessor? _netProcessor;

    bool _isWaitReconnectting;

    /// <summary>The link was lost and is back: builds the match anew where it stands now.</summary>
    public void ProcessReconnectBattle()
    {
        if (_creatInfo is null || OnlineState.IsLoggingOut)
            return;
        if (!_isWaitReconnectting)
            Scheduler.Instance.StartRoutine(Cover());
        if (_creatInfo.IsOfflineModel)
        {
            BattleLoadingState2.Instance.StopLoad();
            EndWorld(() => Rebuild(() => _creatInfo.FrameProcessor = new LocalFrameProcessor(_creatInfo)));
            return;
        }
        ForgetTransport();
        _netProcessor = new NetFrameProcessor();
        if (_isWaitReconnectting)
            return;
        _isWaitReconnectting = true;
        BattleLoadingState2.Instance.StopLoad();
        EndWorld(() => Rebuild(() => (_creatInfo!.FrameProcessor, _netProcessor) = (_netProcessor, null)));
    }

    void Rebuild(Action giveTransport)
    {
        _isWaitReconnectting = false;
        if (_creatInfo is not { } info)
        {
            ForgetTransport();
            return;
        }
        UIMenuManager.Close(Stay.Battle);
        UIPopupDialog.DestroyInstance(); // it asked about the match as it was
        ChatMgr.Instance.CleraData(); // the player stays in the match, and announcements run on
        giveTransport();
        if (info.IsWatch)
            info.HostPlayerId = SelfPlayerInfo.WatchUserId; // chosen meanwhile
        BattleWorld.Create(info.IsOfflineModel, info, true);
        BattleLoadingState2.Instance.StartLoad(info, isReconnect: true);
    }

    void ForgetTransport()
    {
        _netProcessor?.Dispose();
        _netProcessor = null;
    }
}
