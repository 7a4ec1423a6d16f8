namespace Mirevo.Client.Battle;

/// <summary>Passes on what the animations of a figure report.</summary>
public class RoleAnimActionListener : Component
{
    public Action<string>? AnimationEventCallback;

    public void OnAnimationAction(string key) => AnimationEventCallback?.Invoke(key);
}
