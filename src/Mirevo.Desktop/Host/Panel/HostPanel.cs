namespace Mirevo.Desktop;

/// <summary>
/// The host's own window, on top of all others. It doesn't belong to the client, because a logout closes all client windows, and the
/// client may be waiting for an answer from this one.
/// </summary>
sealed class HostPanel
{
    const string Templates = "UI/Templates/Host/";

    readonly Dictionary<string, Func<HostPage>> _menu = [];
    readonly List<string> _forDevelopers = [];
    UILink? _window;
    Node? _shown;
    HostPage? _page;

    /// <summary>The player closed it without an answer.</summary>
    public event Action? Dismissed;

    /// <summary>Adds a page to the menu.</summary>
    /// <param name="button">Name of a button in the window's template.</param>
    /// <param name="isForDevelopers">Shown in debug mode only.</param>
    public void Offer(string button, Func<HostPage> make, bool isForDevelopers = false)
    {
        _menu.Add(button, make);
        if (isForDevelopers)
            _forDevelopers.Add(button);
    }

    /// <summary>Replaces the current page, without calling its <see cref="HostPage.Dismiss"/>.</summary>
    public void Open(HostPage next)
    {
        if (_window == null && !MakeWindow())
            return;
        _shown?.DestroyNow();
        _shown = ResourceManagerExt.LoadAndInstantiate(Templates + next.Template, _window!.Get("Content"));
        _page = next;
        _window.Get<Text>("Title").Content = Localization.GetText(next.Title);
        _window.Get("Menu")!.SetActive(next.MenuButton != null);
        var content = (RectNode)_window.Get("Content")!;
        content.AnchoredPosition = content.AnchoredPosition with { X = next.MenuButton != null ? -34 : -170 };
        foreach (var button in _menu.Keys)
            _window.Get(button + "On")!.SetActive(button == next.MenuButton);
        next.Show(this, _shown!.Get<UILink>()!);
    }

    /// <summary>Closes the panel after the player has answered.</summary>
    public void Close()
    {
        if (_window == null)
            return;
        PlatformBridge.RemoveEscapeKeyCB(Dismiss);
        _window.Node.DestroyNow();
        (_window, _shown, _page) = (null, null, null);
    }

    /// <summary>Closes the panel without an answer, and lets the page react to that.</summary>
    public void Dismiss()
    {
        var asked = _page;
        Close();
        asked?.Dismiss();
        Dismissed?.Invoke();
    }

    /// <summary>The player leaves the lobby, whose own windows close as well.</summary>
    public void GiveWay()
    {
        if (_page is { IsInUse: false })
            Dismiss();
    }

    bool MakeWindow()
    {
        _window = ResourceManagerExt.LoadAndInstantiate(Templates + nameof(HostPanel))?.Get<UILink>();
        if (_window == null)
            return false;
        _window.Get<Canvas>()!.Mode = CanvasMode.Overlay;
        _window.AddClickEvent("BtnClose", Dismiss);
        foreach (var (button, make) in _menu)
            _window.AddClickEvent(button, () => Open(make()));
        foreach (var button in _forDevelopers)
            _window.Get(button)?.SetActive(DebugConfig.IsDebugMode);
        PlatformBridge.AddEscapeKeyCB(Dismiss);
        return true;
    }
}
