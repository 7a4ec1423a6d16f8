namespace Mirevo.Client.UI;

/// <summary>Adds a label to a toggle, and different nodes for each state.</summary>
public class CustomToggle : Component
{
    /// <summary>Defaults to the first visible text below the toggle.</summary>
    [Optional] public TextGraphic? label;

    /// <summary>Visible while it is on.</summary>
    public Node?[] OnNodes = [];

    /// <summary>Visible while it is off.</summary>
    public Node?[] OffNodes = [];

    /// <summary>Called for each change.</summary>
    public Action<bool>? onCallback;

    Toggle? _toggle;

    public Toggle Toggle => _toggle ??= Node.GetOrAdd<Toggle>();

    public void InintToggle(string labelText, Action<bool>? callback)
    {
        if (label == null)
            label = Toggle.GetBelow<TextGraphic>();
        if (label != null)
            label.Content = labelText;
        onCallback = callback;
    }

    protected override void HookWake()
    {
        When(Toggle.OnChanged, OnToggleChange);
        Refresh();
    }

    void OnToggleChange(bool isOn)
    {
        onCallback?.Invoke(isOn);
        Refresh();
    }

    void Refresh() => TabLook.Show(OnNodes, OffNodes, Toggle.IsOn);
}
