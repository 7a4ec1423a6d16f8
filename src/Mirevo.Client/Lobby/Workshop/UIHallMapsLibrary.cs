namespace Mirevo.Client.Lobby;

[Pending]
[Until(Stay.Page)]
public class UIHallMapsLibrary : PendingMenu<UIHallMapsLibrary>;

public class HallMapsLibrarystate : ScreenState<HallMapsLibrarystate, UIHallMapsLibrary>
{
    public override void OnRefreshState(object? arg) => OnEnterState(arg);
}
