namespace Mirevo.Client.Social;

public class HallTournamentState : THallState<HallTournamentState>
{
    /// <summary>The last argument, which isn't shown a second time.</summary>
    object? _tmpArg;

    public override void OnEnterState(object? arg)
    {
        _tmpArg = ReferenceEquals(arg, _tmpArg) ? null : arg;
        UITournamentPresenter.Create(_tmpArg);
        CitySceneManager.Instance.SwitchScene(Name, eFsmStateChange.NewEnter);
    }

    public override void OnLeaveState()
    {
        UIToolBar.OpenUI(ToolBarShowType.None, ToolBarShowType2.None, showSwitchBtn: false);
        HallState.Instance.Fsm.UpdateStateParam(Name, null); // so that returning to the screen starts at its first page
        UITournamentPresenter.DestroyInstance();
    }
}
