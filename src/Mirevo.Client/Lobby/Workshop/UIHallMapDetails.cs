/*
 * Gives map details a lobby state in which refreshing does the same as entering.
 */
namespace Mirevo.Client.Lobby;

[Pending]
[Until(Stay.Page)]
public class UIHallMapDetails : PendingMenu<UIHallMapDetails>;

public class HallMapDetailsState : ScreenState<HallMapDetailsState, UIHallMapDetails>
{
    public override void OnRefreshState(object? arg) => OnEnterState(arg);
}
