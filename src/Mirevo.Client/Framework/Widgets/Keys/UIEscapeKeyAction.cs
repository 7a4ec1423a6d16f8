namespace Mirevo.Client.Framework;

/// <summary>The same for whatever button is on the node when the key is pressed.</summary>
public class UIEscapeKeyAction : Component
{
    protected override void HookEnable() => PlatformBridge.AddEscapeKeyCB(Click);

    protected override void HookDisable() => PlatformBridge.RemoveEscapeKeyCB(Click);

    void Click() => Get<Button>()?.OnClick.Invoke();
}
