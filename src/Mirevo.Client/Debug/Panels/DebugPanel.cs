namespace Mirevo.Client.Debug;

/// <summary>A list of values and buttons for developers. A panel overrides <see cref="Init"/> and adds its rows there.</summary>
public class DebugPanel : Component
{
    public ScrollView m_Content;

    /// <summary>The template of the rows.</summary>
    public DebugDataSetElement m_DataSetElement;

    /// <summary>The last one that was made.</summary>
    public static DebugPanel? Instance { get; private set; }

    public static bool HasInstance => Instance != null;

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
        Instance = this;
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
