namespace Mirevo.Client.Tests.Lobby;

/// <summary>Says when a window is destroyed.</summary>
sealed class Closing : Component
{
    [NotAuthored] public Action? Told;

    protected override void HookDestroy() => Told?.Invoke();
}
