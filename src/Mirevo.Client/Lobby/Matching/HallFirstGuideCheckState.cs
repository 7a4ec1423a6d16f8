namespace Mirevo.Client.Lobby;

/// <summary>Asks new players whether they want to start with the tutorial.</summary>
public class HallFirstGuideCheckState : THallState<HallFirstGuideCheckState>
{
    public override void OnEnterState(object? arg) => UIFirstGuideCheckView.FreshView(UIFirstGuideCheckView.ViewType.EnterGuide);

    public override void OnLeaveState() => UIFirstGuideCheckView.CloseView();
}
