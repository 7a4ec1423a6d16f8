namespace Mirevo.Client.Framework;

/// <summary>The same for whatever button is on the node when the key is pressed.</summary>
public class UIEscapeKeyAction : Component
{
    protected override void HookEnable() => PlatformBridge.Instance.AddEscapeKeyCB(Click);

    protected override void HookDisable()
    {
        if (PlatformBridge.HasInstance)
            PlatformBridge.Instance.RemoveEscapeKeyCB(Click);
    }

    void Click() => Get<Button>()?.OnClick.Invoke();
}
