/*
 * Shows the scene preview with the state's argument on entry and hides it on leaving, with no
 * preload of its own.
 */
namespace Mirevo.Client.Economy;

public class HallMallSceneState : THallState<HallMallSceneState>
{
    public override void OnEnterState(object? arg) => UIHallMallScenePreview.ShowUI(arg);

    public override void OnLeaveState() => UIHallMallScenePreview.IsVisable = false;
}
