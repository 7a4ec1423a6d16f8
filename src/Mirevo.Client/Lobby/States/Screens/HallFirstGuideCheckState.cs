namespace Mirevo.Client.Lobby;

/// <summary>A new player decides whether to begin with the lesson.</summary>
public class HallFirstGuideCheckState : THallState<HallFirstGuideCheckState>
{
    public override void OnEnterState(object? arg) => UIFirstGuideCheckView.FreshView(UIFirstGuideCheckView.ViewType.EnterGuide);

    public override void OnLeaveState() => UIFirstGuideCheckView.CloseView();
}
