namespace Mirevo.Client.UI;

/// <summary>Like <see cref="EscapeKeyHolder"/>, but looks up the node's button only when the key is pressed.</summary>
public class UIEscapeKeyAction : Component
{
    protected override void HookEnable() => When(BackKey.Pressed, Click);

    void Click() => Get<Button>()?.OnClick.Invoke();
}
