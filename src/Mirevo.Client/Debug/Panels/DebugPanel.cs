namespace Mirevo.Client.Debug;

/// <summary>A list of values and buttons for developers. A panel overrides <see cref="Init"/> and adds its rows there.</summary>
public class DebugPanel : Component
{
    static readonly List<DebugPanel> _all = [];

    public ScrollView m_Content;

    /// <summary>The template of the rows.</summary>
    public DebugDataSetElement m_DataSetElement;

    /// <summary>The first one that was made comes first.</summary>
    public static IReadOnlyList<DebugPanel> All => _all;

    /// <summary>The last one.</summary>
    public static DebugPanel? Instance => _all.LastOrDefault();

    public static bool HasInstance => _all.Count > 0;

    public void CreatDataSetElement(string name, string value, DebugDataSetElement.InputType type, Action<string> callback)
    {
        var row = m_DataSetElement.Node.Copy(m_Content.Content!);
        row.Name = name;
        row.Get<DebugDataSetElement>()!.Install(name, value, type, callback);
        row.SetActive(true);
    }

    protected virtual void Init() { }

    protected override void HookWake()
    {
        _all.Add(this);
        AtDestroy(() => _all.Remove(this));
        m_DataSetElement.Node.SetActive(false);
        When(DebugConfig.Changed, LeaveWithDebugMode);
    }

    protected override void HookStart() => Init();

    /// <param name="key">Of its caption.</param>
    protected void AddButton(string key, string value, Action<string> press) =>
        CreatDataSetElement(Localization.GetText(key), value, DebugDataSetElement.InputType.Button, press);

    void LeaveWithDebugMode()
    {
        if (!DebugConfig.IsDebugMode)
            Node.Destroy();
    }
}
