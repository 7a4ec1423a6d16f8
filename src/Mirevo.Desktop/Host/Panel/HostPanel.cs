namespace Mirevo.Desktop;

/// <summary>
/// The host's own window, on top of all others. It doesn't belong to the client, because a logout closes all client windows, and the
/// client may be waiting for an answer from this one.
/// </summary>
sealed class HostPanel
{
    const string Templates = "UI/Templates/Host/";

    readonly Dictionary<string, Func<HostPage>> menu = [];
    readonly List<string> forDevelopers = [];
    UILink? window;
    Node? shown;
    HostPage? page;

    /// <summary>The player closed it without an answer.</summary>
    public event Action? Dismissed;

    /// <summary>Adds a page to the menu.</summary>
    /// <param name="button">Name of a button in the window's template.</param>
    /// <param name="isForDevelopers">Shown in debug mode only.</param>
    public void Offer(string button, Func<HostPage> make, bool isForDevelopers = false)
    {
        menu.Add(button, make);
        if (isForDevelopers)
            forDevelopers.Add(button);
    }

    /// <summary>Replaces the current page, without calling its <see cref="HostPage.Dismiss"/>.</summary>
    public void Open(HostPage next)
    {
        if (window == null && !MakeWindow())
            return;
        shown?.DestroyNow();
        shown = ResourceManagerExt.LoadAndInstantiate(Templates + next.Template, window!.Get("Content"));
        page = next;
        window.Get<Text>("Title").Content = Localization.GetText(next.Title);
        window.Get("Menu")!.SetActive(next.MenuButton != null);
        var content = (RectNode)window.Get("Content")!;
        content.AnchoredPosition = content.AnchoredPosition with { X = next.MenuButton != null ? -34 : -170 };
        foreach (var button in menu.Keys)
            window.Get(button + "On")!.SetActive(button == next.MenuButton);
        next.Show(this, shown!.Get<UILink>()!);
    }

    /// <summary>Closes the panel after the player has answered.</summary>
    public void Close()
    {
        if (window == null)
            return;
        PlatformBridge.RemoveEscapeKeyCB(Dismiss);
        window.Node.DestroyNow();
        (window, shown, page) = (null, null, null);
    }

    /// <summary>Closes the panel without an answer, and lets the page react to that.</summary>
    public void Dismiss()
    {
        var asked = page;
        Close();
        asked?.Dismiss();
        Dismissed?.Invoke();
    }

    bool MakeWindow()
    {
        window = ResourceManagerExt.LoadAndInstantiate(Templates + nameof(HostPanel))?.Get<UILink>();
        if (window == null)
            return false;
        window.Get<Canvas>()!.Mode = CanvasMode.Overlay;
        window.AddClickEvent("BtnClose", Dismiss);
        foreach (var (button, make) in menu)
            window.AddClickEvent(button, () => Open(make()));
        foreach (var button in forDevelopers)
            window.Get(button)?.SetActive(DebugConfig.IsDebugMode);
        PlatformBridge.AddEscapeKeyCB(Dismiss);
        return true;
    }
}
