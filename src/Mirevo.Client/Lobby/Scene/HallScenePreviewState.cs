namespace Mirevo.Client.Lobby;

public class HallScenePreviewState : THallState<HallScenePreviewState>
{
    public override void OnEnterState(object? arg) => UIHallScenePreview.ShowUI(arg);

    public override void OnLeaveState() => UIHallScenePreview.DestroyInstance();
}
