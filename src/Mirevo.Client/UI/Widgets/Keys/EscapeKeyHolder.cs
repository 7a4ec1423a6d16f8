namespace Mirevo.Client.UI;

/// <summary>Lets the escape key press the control on this node, unless a newer window handles the key.</summary>
public class EscapeKeyHolder : Component
{
    readonly List<UiEvent> _clickEvts = [];

    protected override void HookWake()
    {
        if (Get<Button>() is { Enabled: true } button)
            _clickEvts.Add(button.OnClick);
        if (Get<ButtonClickScale>() is { Enabled: true } scale)
            _clickEvts.Add(scale.onClick);
    }

    protected override void HookEnable() => When(BackKey.Pressed, Click);

    void Click()
    {
        foreach (var evt in _clickEvts.ToArray())
            evt.Invoke();
    }
}
