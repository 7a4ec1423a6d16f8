namespace Mirevo.Client.Framework;

/// <summary>Hides what needs resources that are still to be downloaded.</summary>
public class MiniPackageDisable : Component
{
    protected override void HookWake() => Node.SetActive(GameSettings.Instance.IsAllDownLoaded);
}
