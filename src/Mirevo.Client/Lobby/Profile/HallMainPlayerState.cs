namespace Mirevo.Client.Lobby;

public class HallMainPlayerState : THallState<HallMainPlayerState>
{
    public override void OnEnterState(object? arg) => UIHallMainPlayer.ShowUI(arg);

    /// <summary>The next profile was opened in the moment in which the last one closed.</summary>
    public override void OnRefreshState(object? arg) => UIHallMainPlayer.ShowUI(arg);

    public override void OnLeaveState()
    {
        UIHallMainPlayer.IsVisable = false;
        UIHallCupInfo.DestroyInstance();
        UIHallModifyName.DestroyInstance();
    }

    public override void Preprocess() => UIHallMainPlayer.PreLoadRes();
}
