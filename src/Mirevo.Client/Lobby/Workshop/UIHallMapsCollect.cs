namespace Mirevo.Client.Lobby;

[Pending]
[Until(Stay.Page)]
public class UIHallMapsCollect : PendingMenu<UIHallMapsCollect>;

public class HallMapsCollectState : ScreenState<HallMapsCollectState, UIHallMapsCollect>
{
    public override void OnRefreshState(object? arg) => OnEnterState(arg);
}
