namespace Mirevo.Client.Framework;

/// <summary>Gives a toggle a label, and nodes for each of its states.</summary>
public class CustomToggle : Component
{
    /// <summary>None means the first text that is seen below the toggle.</summary>
    [Optional] public TextGraphic? label;

    /// <summary>Seen while it is on.</summary>
    public Node?[] OnNodes = [];

    /// <summary>Seen while it is off.</summary>
    public Node?[] OffNodes = [];

    /// <summary>Told each change.</summary>
    public Action<bool>? onCallback;

    Toggle? toggle;

    public Toggle Toggle => toggle ??= Node.GetOrAdd<Toggle>();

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
        Toggle.OnChanged.Add(OnToggleChange);
        Refresh();
    }

    protected override void HookDestroy() => Toggle.OnChanged.Remove(OnToggleChange);

    void OnToggleChange(bool isOn)
    {
        onCallback?.Invoke(isOn);
        Refresh();
    }

    void Refresh() => TabLook.Show(OnNodes, OffNodes, Toggle.IsOn);
}
