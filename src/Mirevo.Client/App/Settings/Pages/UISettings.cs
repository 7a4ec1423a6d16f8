namespace Mirevo.Client.App;

/// <summary>The settings window, with a menu and one page per entry. Opened pages are kept.</summary>
[ResourceConfig("UI/Templates/Hall/Setting/UISettings")]
public class UISettings : UIMenu<UISettings>, IScreen<UISettings>
{
    const float MenuGap = 60;

    /// <summary>Pages in the order of the menu.</summary>
    static readonly (uint Tab, string Title)[] _pages =
    [
        (AttachTab.UIHallAudioSet, "Setting_Audio"),
        (AttachTab.UIHallBattleSet, "Setting_Battle"),
        (AttachTab.UIHallChatBulletSet, "GeneralSet_9_1"),
        (AttachTab.UIHallPictureSet, "Setting_PictureQuality"),
        (AttachTab.UIHallFrinedSet, "Setting_Relation"),
        (AttachTab.UIHallChatSet, "Setting_ShortcutChat"),
    ];

    readonly List<Contex> _menus = [];
    AttachPages _attached;
    [Authored] UICommonMenu _uiCommonMenu;
    [Authored] Node _panel;
    uint _curTab = AttachTab.UIHallAudioSet;

    /// <param name="arg">Id of a page in <see cref="AttachTab"/>; anything else opens the first one.</param>
    public static void OpenUI(object? arg = null) => HallSettingState.Enter(arg);

    /// <summary>
    /// Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere. A hidden window reappears unchanged.
    /// </summary>
    public static void ShowUI(object? arg = null)
    {
        var isNew = !HasInstance;
        ShowPopup();
        if (isNew && HasInstance)
            Instance.InitUI(arg);
    }

    public void InitUI(object? arg)
    {
        if (arg is uint tab)
            _curTab = tab;
        UpdateCommonMenu();
    }

    /// <summary>Writes the menu in the current language.</summary>
    public void UpdateCommonMenu()
    {
        _menus.Clear();
        foreach (var (tab, title) in _pages)
            if (AttachPages.Exists(tab))
                _menus.Add(Contex.Creat(tab, Localization.GetText(title)));
        _uiCommonMenu.CreateMenu(_menus, _curTab, OnMenuItem, CheckChatIsChange, MenuGap);
    }

    public void OnClose() => Leave(() =>
    {
        HallSettingState.GoBack();
        Close();
    });

    protected override void OnInitialize()
    {
        _attached = new AttachPages(_panel);
        _uiCommonMenu.ConfigStretch(eCommonMenuStretch.autoSize);
        When(Localization.DataChgDlg, UpdateCommonMenu);
        When(BackKey.Pressed, OnClose);
    }

    /// <summary>Some pages first ask what to do with changes.</summary>
    void Leave(Action leave)
    {
        if (_attached.Current is not UISettingPage page || !page.AskBeforeLeaving(leave))
            leave();
    }

    void CheckChatIsChange(Contex entry)
    {
        if (entry.id != _curTab)
            Leave(() => _uiCommonMenu.ShowMenuItem(entry, showTween: true));
    }

    void OnMenuItem(Contex entry)
    {
        _curTab = entry.id;
        if (_attached.Current?.param != _curTab && _attached.Turn(_curTab, out var isNew) is { } page && isNew)
            page.InitUI();
    }
}
