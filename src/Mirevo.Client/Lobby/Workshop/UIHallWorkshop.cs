namespace Mirevo.Client.Lobby;

/// <summary>Maps that players have made.</summary>
[Pending]
[Until(Stay.Page)]
public class UIHallWorkshop : PendingMenu<UIHallWorkshop>;

public class HallWorkshopState : ScreenState<HallWorkshopState, UIHallWorkshop>
{
    public override void OnRefreshState(object? arg) => OnEnterState(arg);
}
