/*
 * Shows the hero panel while its state is active, and hides it afterwards.
 */
namespace Mirevo.Client.Lobby;

public class HallPicInfoState : THallState<HallPicInfoState>
{
    public override void OnEnterState(object? arg) => UIHallPicBookHeroPanel.ShowUI(arg);

    public override void OnLeaveState() => UIHallPicBookHeroPanel.IsVisable = false;
}
