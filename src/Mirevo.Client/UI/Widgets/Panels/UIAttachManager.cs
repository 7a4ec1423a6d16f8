namespace Mirevo.Client.UI;

/// <summary>Shares side panels between windows, and destroys those that have been hidden for a while.</summary>
[AutoCreateSingleton]
public class UIAttachManager : ComponentSingleton<UIAttachManager>
{
    /// <summary>Hidden panels are destroyed this many seconds after they were last opened. Also the interval between checks.</summary>
    public static int DISPOSE_TIME = 30;

    readonly Dictionary<string, UIAttach> _attach_uis = [];
    readonly List<string> _remove_uis_key = [];

    /// <summary>Passes a shared panel to a window, which decides where to show it. Creates the panel if necessary.</summary>
    /// <param name="namespacePath">Namespace of the panel's class.</param>
    /// <param name="attachRoot">Parent for new panels.</param>
    /// <exception cref="TypeLoadException">There is no such panel.</exception>
    public static void Attach(string uiName, string namespacePath, IUIMenu? hostUI, Node? attachRoot, object? param = null)
    {
        if (uiName != nameof(AttachTab.None))
            Attach(uiName, () => AttachPanels.Find(namespacePath, uiName), hostUI, attachRoot, param);
    }

    /// <inheritdoc cref="Attach(string, string, IUIMenu?, Node?, object?)"/>
    public static void Attach<T>(IUIMenu? hostUI, Node? attachRoot, object? param = null) where T : UIAttach =>
        Attach(typeof(T).Name, static () => typeof(T), hostUI, attachRoot, param);

    public static bool Within(float time, int dispose_time) => Time.Real - time < dispose_time;

    /// <summary>Null if there is none, or if it was destroyed together with its window.</summary>
    public UIAttach? Get(string uiName) => _attach_uis.GetValueOrDefault(uiName) is { IsDestroyed: false } panel ? panel : null;

    /// <summary>Shares a panel between windows. If there is already one with this name, it stays.</summary>
    public void Add(UIAttach ui)
    {
        if (Get(KeyOf(ui)) is null)
            _attach_uis[KeyOf(ui)] = ui;
    }

    public void Remove(UIAttach ui) => _attach_uis.Remove(KeyOf(ui));

    public override void Initialize() => CallRepeating(ClearByTime, 0, DISPOSE_TIME);

    static void Attach(string name, Func<Type> type, IUIMenu? host, Node? root, object? param)
    {
        var panel = Instance.Get(name);
        if (panel is null && (panel = AttachPanels.Open(type(), root)) is not null)
            Instance.Add(panel);
        if (panel is not null)
            host?.OnAttach(panel, param);
    }

    static string KeyOf(UIAttach ui) => ui.Node.Name.Replace("(Clone)", "");

    void ClearByTime()
    {
        foreach (var (name, panel) in _attach_uis)
            if (panel == null || !panel.Node.ActiveSelf && !Within(panel.showTime, DISPOSE_TIME))
                _remove_uis_key.Add(name);
        foreach (var name in _remove_uis_key)
            if (_attach_uis.Remove(name, out var panel) && panel != null)
                panel.Destroy(usePool: false);
        _remove_uis_key.Clear();
    }
}
