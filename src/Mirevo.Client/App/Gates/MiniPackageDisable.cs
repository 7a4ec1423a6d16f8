namespace Mirevo.Client.App;

/// <summary>Hides its node until the resources it needs have been downloaded.</summary>
public class MiniPackageDisable : Component
{
    protected override void HookWake() => Node.SetActive(GameSettings.Instance.IsAllDownLoaded);
}
