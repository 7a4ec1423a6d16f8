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

    public void processEnterBattleStateDirectly(CSRspPvpLogin rsp) => GoOn(rsp.CreateTime, () => BattleCreateInfo.Create(rsp));

    void BeginToWatch(CSRspObserveLogin login)
    {
        for (var i = login.Players.Count - 1; i >= 0; i--)
            if (login.Players[i].TeamGroup != TEAMGROUP.TypeCompetotpr)
                login.Players.RemoveAt(i);
        SpectatorMgr.Instance.AllBoxRecordTimer(isEnd: false);
        GoOn(login.CreateTime, () => BattleCreateInfo.CreateWatch(login));
    }

    /// <param name="created">Later than before if the match has stood still while the server was away.</param>
    void GoOn(long created, Func<BattleCreateInfo?> create)
    {
        _creatInfo?.CreateTime = created;
        EnterBattle2State(IsInstanceActive ? null : create());
    }
}
