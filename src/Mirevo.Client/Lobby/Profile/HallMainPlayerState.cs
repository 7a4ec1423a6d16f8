namespace Mirevo.Client.Lobby;

public class HallMainPlayerState : THallState<HallMainPlayerState>
{
    public override void OnEnterState(object? arg) => UIHallMainPlayer.ShowUI(arg);

    /// <summary>A profile or a result leads to the profile of somebody else.</summary>
    public override void OnRefreshState(object? arg) => UIHallMainPlayer.ShowUI(arg);

    public override void OnLeaveState()
    {
        UIHallMainPlayer.IsVisable = false;
        UIHallCupInfo.DestroyInstance();
        UIHallModifyName.DestroyInstance();
    }

    public override void Preprocess() => UIHallMainPlayer.PreLoadRes();
}
