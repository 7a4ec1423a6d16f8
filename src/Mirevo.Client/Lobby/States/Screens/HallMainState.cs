namespace Mirevo.Client.Lobby;

/// <summary>The main screen, to which all others return.</summary>
public class HallMainState : AnimatedHallState<HallMainState, UIHallMain>
{
    protected override string[] FadeIn { get; } = ["FadeIn"];

    protected override string[] FadeOut { get; } = ["FadeOut"];

    public override void OnEnterState(object? arg) { }

    public override void OnLeaveState() { }
}
