namespace Mirevo.Client.Battle;

/// <summary>The server has let the player in.</summary>
public partial class BattleState2
{
    /// <summary>Resumes the running battle, or starts a new one. Without its rules none can start.</summary>
    public void EnterBattle2State(BattleCreateInfo? createInfo)
    {
        if (IsInstanceActive)
            ProcessReconnectBattle();
        else if (createInfo == null)
            BattleConnector.Instance.LeaveBattle2State(RESULT.Fail);
        else
            ParentFsm?.EnterState(Name, createInfo);
        UIScreenLock.Remove(PVPMODE.NewPlayerGuide);
    }

    public void processEnterBattleStateDirectly(CSRspPvpLogin rsp) =>
        EnterBattle2State(IsInstanceActive ? null : BattleCreateInfo.Create(rsp));

    void BeginToWatch(CSRspObserveLogin login)
    {
        for (var i = login.Players.Count - 1; i >= 0; i--)
            if (login.Players[i].TeamGroup != TEAMGROUP.TypeCompetotpr)
                login.Players.RemoveAt(i);
        SpectatorMgr.Instance.AllBoxRecordTimer(isEnd: false);
        EnterBattle2State(IsInstanceActive ? null : BattleCreateInfo.CreateWatch(login));
    }
}
