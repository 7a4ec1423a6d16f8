namespace Mirevo.Client.Lobby;

public class HallTournamentState : THallState<HallTournamentState>
{
    /// <summary>What the screen was last opened with. The same thing is not shown a second time.</summary>
    object? _tmpArg;

    public override void OnEnterState(object? arg)
    {
        _tmpArg = ReferenceEquals(arg, _tmpArg) ? null : arg;
        UITournamentPresenter.Create(_tmpArg);
        CitySceneManager.Instance.SwitchScene(Name, eFsmStateChange.NewEnter);
    }

    public override void OnLeaveState()
    {
        UIToolBar.OpenUI(3, 3, showSwitchBtn: false);
        HallState.Instance.Fsm.UpdateStateParam(Name, null); // who comes back starts afresh
        UITournamentPresenter.DestroyInstance();
    }
}
