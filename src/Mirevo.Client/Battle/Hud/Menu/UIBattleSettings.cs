namespace Mirevo.Client.Battle;

/// <summary>The settings during a match. Its pages are those of the lobby.</summary>
[ResourceConfig("UI/Templates/Battle/UIBattleSettings"), Until(Stay.Battle)]
public class UIBattleSettings : UIMenu<UIBattleSettings>
{
    const float MenuGap = 60;

    static readonly (uint Tab, string Title)[] _pages =
    [
        (AttachTab.UIHallBattleSet, "Setting_Battle"),
        (AttachTab.UIHallAudioSet, "Setting_Audio"),
        (AttachTab.UIHallChatBulletSet, "GeneralSet_9_1"),
        (AttachTab.UIHallPictureSet, "Setting_PictureQuality"),
    ];

    public UICommonMenu commonMenu;

    /// <summary>Parent of the pages.</summary>
    public Node panleTans;
    public Button btnClose;

    readonly List<Contex> _menus = [];
    AttachPages _attached;
    uint _curTab;

    /// <summary>A hidden window reappears unchanged.</summary>
    public static void OpenUI()
    {
        var isNew = !HasInstance;
        ShowPopup();
        if (isNew && HasInstance)
            Instance.InitUI(null);
    }

    /// <param name="arg">
    /// Number of the page to begin with, which is also shown after a change of the language; null for the first one.
    /// </param>
    public void InitUI(object? arg)
    {
        _curTab = arg as uint? ?? AttachTab.UIHallBattleSet;
        UpdateCommonMenu();
    }

    protected override void OnInitialize()
    {
        _attached = new AttachPages(panleTans);
        commonMenu.ConfigStretch(eCommonMenuStretch.autoSize);
        btnClose.OnClick.Add(Close);
        When(Localization.DataChgDlg, UpdateCommonMenu);
        When(BackKey.Pressed, Close);
    }

    /// <summary>Writes the menu in the current language.</summary>
    void UpdateCommonMenu()
    {
        _menus.Clear();
        foreach (var (tab, title) in _pages)
            _menus.Add(Contex.Creat(tab, Localization.GetText(title)));
        commonMenu.CreateMenu(_menus, _curTab, OnMenuItem, null, MenuGap);
    }

    void OnMenuItem(Contex entry)
    {
        if (_attached.Current?.param != entry.id && _attached.Turn(entry.id, out var isNew) is { } page && isNew)
            page.InitUI();
    }
}
