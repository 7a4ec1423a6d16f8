/*
 * Shows or hides the parts of the tool bar and keeps its counters, red points and menu up to date.
 * OpenUI brings up the window and InitUI then picks the parts from the two types, while setting
 * IsVisable only switches the whole bar; both go through Show. OnVisable attaches the update
 * methods to the data signals: UpdateMoney rewrites the counters and refreshes the menu, and
 * RefreshCitySwitchRedPoint sums up what waits in the side menu. GetAwardFlyEndTransform gives
 * UIPopupAwardFly the counter to fly to.
 */
namespace Mirevo.Client.Lobby;

/// <summary>
/// The lobby's tool bar: currencies, the menu of pages, friends, the player's portrait and the button for the side
/// menu. Each page chooses which parts to show.
/// </summary>
[ResourceConfig("UI/Templates/Hall/ToolBar/UIToolBar")]
[Until(Stay.Lobby, order: 1)]
public partial class UIToolBar : UIMenu<UIToolBar>
{
    [Authored] CityCenterButton _citySwitchButton;
    [Authored] CitySocialButton _cityFriendButton;
    [Authored] CityMainPlayerButton _cityMainPlayerButton;
    /// <summary>
    /// Donuts stand for ITEMTYPE.Diamond, candy for Money and gingerbread for GingerbreadMan, as
    /// GetAwardFlyEndTransform pairs them.
    /// </summary>
    [Authored] TextGraphic _textDonutsCount, _textCandyCount, _textGingerbreadCount;
    [Authored] Node _picDonuts, _picCandy, _picGingerbread;

    /// <summary>Where the side menu and the friends open.</summary>
    [Authored] Node _menuPanel, _socialPanel;

    /// <summary>Buttons, money and menu.</summary>
    [Authored] Node _varLayout, _uiAward;
    [Authored] RectNode _uiToggle;
    [Authored] Node _uiHallMainLastWorldChat;
    /// <summary>
    /// Backs IsVisable, because hiding turns off the parts and keeps the instance.
    /// </summary>
    bool _isShow;

    /// <summary>Whether the bar is shown. The window itself always exists.</summary>
    public static new bool IsVisable
    {
        get => HasInstance && Instance._isShow;
        set
        {
            // Hiding a bar that doesn't exist must not create it.
            if (!HasInstance && !value)
                return;
            if (!HasInstance)
                CreateInstance();
            if (HasInstance)
                Instance.Show(value);
        }
    }

    /// <param name="type">A <see cref="ToolBarShowType"/>.</param>
    /// <param name="type2">A <see cref="ToolBarShowType2"/>.</param>
    /// <param name="showSwitchBtn">Shows the button for the side menu.</param>
    public static void OpenUI(uint type, uint type2, bool showSwitchBtn)
    {
        ShowPopup();
        if (HasInstance)
            Instance.InitUI(type, type2, showSwitchBtn);
    }

    /// <summary>Opens the friends panel.</summary>
    public void OnAddClickBtn() => UIHallSocialPanel.OpenUI(_socialPanel);

    /// <summary>Target of the animation for received currency; null for items without a counter.</summary>
    public Node? GetAwardFlyEndTransform(ITEMTYPE tp) => tp switch
    {
        ITEMTYPE.GingerbreadMan => _picGingerbread,
        ITEMTYPE.Diamond => _picDonuts,
        ITEMTYPE.Money => _picCandy,
        _ => null,
    };

    public static void Charge() => UIHallCharge.OpenUI();

    public void ExplainDonuts() => Explain(_picDonuts, "item_pay_candy_name", "item_pay_candy_des");

    public void ExplainCandy() => Explain(_picCandy, "ItemType_MONEY", "item_free_candy_des");

    public void ExplainGingerbread() => Explain(_picGingerbread, "item_piece_1100_name", "item_piece_1100_des");

    protected override void OnInitialize()
    {
        _uiToolBarMenuItem.SetActive(false);
        // UpdateMoney checks the same switch and leaves the donut text alone while it is off.
        _picDonuts.SetActive(PayManager.OpenDonuts);
        _citySwitchButton.InitUI(() => UIMainMenu.OpenUI(_menuPanel), setRedPoint: false);
        _cityFriendButton.InitUI(OnAddClickBtn, setRedPoint: false);
    }

    protected override void OnVisable()
    {
        // One handler serves all these signals, since UpdateMoney also refreshes the menu, whose
        // names and red points depend on language, activities and season.
        Follow(UpdateMoney, BagDataMgr.Instance.DataChangeDlg, ActivityManager.Instance.DataChgDlg, Localization.DataChgDlg,
            FriendsDataMgr.Instance.OnFriendDataChange, SeasonMgr.Instance.DataChgDlg);
        When(BagDataMgr.Instance.GoodsUpdateDlg, OnBagDataUpdate);
        Follow(RefreshMenu, BagDataMgr.Instance.NewGetGoodsDlg, TournamentMgr.Instance.OnTournamentStatusChange);
        Follow(RefreshCitySwitchRedPoint, EmailDataMgr.Instance.DataGetAllEamilChangeDlg, ActivityManager.Instance.SignInNtfDlg,
            NoticeManager.Instance.DataChgDlg);
        When(EmailDataMgr.Instance.DataAddEmailChangeDlg, _ => RefreshCitySwitchRedPoint());
    }

    void InitUI(uint type, uint type2, bool showSwitchBtn)
    {
        // Must come first: Show turns both the menu and the award part on, and the lines below
        // switch off what the types leave out. With type Award the menu goes off again and the
        // award part stays.
        Show(true);
        _citySwitchButton.Node.SetActive(showSwitchBtn);
        RefreshCitySwitchRedPoint();
        _uiToggle.SetActive(type is ToolBarShowType.All or ToolBarShowType.Toggle);
        _uiAward.SetActive(type is ToolBarShowType.All or ToolBarShowType.Award);
        _cityFriendButton.Node.SetActive(type2 is ToolBarShowType2.All or ToolBarShowType2.Friend);
        _cityMainPlayerButton.Node.SetActive(type2 is ToolBarShowType2.All or ToolBarShowType2.MainPlayer);
        var page = PageOnScreen();
        // Needs the menu's state set above; the chat shows only together with the menu and outside
        // the main page.
        _uiHallMainLastWorldChat.SetActive(_uiToggle.ActiveSelf && page != nameof(UIHallMain));
        ShowPage(page);
    }

    void Show(bool show)
    {
        _isShow = show;
        _varLayout.SetActive(show);
        _uiToggle.SetActive(show);
        _uiAward.SetActive(show);
        // Off in both cases; InitUI turns it on when the page calls for it.
        _uiHallMainLastWorldChat.SetActive(false);
    }

    void UpdateMoney()
    {
        var bag = BagDataMgr.Instance;
        _textCandyCount.Content = ((long)bag.CandyShowValue).ToGroupedString();
        if (PayManager.OpenDonuts)
            _textDonutsCount.Content = ((long)bag.DonutsShowValue).ToGroupedString();
        _textGingerbreadCount.Content = ((long)bag.GingerbreadShowValue).ToGroupedString();
        RefreshMenu();
    }

    void OnBagDataUpdate(ITEMTYPE type)
    {
        // Other item types have no counter, so the texts and the menu stay untouched.
        if (type is ITEMTYPE.Money or ITEMTYPE.Diamond or ITEMTYPE.GingerbreadMan)
            UpdateMoney();
    }

    /// <summary>
    /// One point stands for four entries of the side menu: mail, news, sign-in and season. Any of
    /// them is enough to light it.
    /// </summary>
    void RefreshCitySwitchRedPoint() =>
        _citySwitchButton.UpdateRedPoint(EmailDataMgr.Instance.GetSystemRedCount() > 0 || NoticeManager.Instance.GetNoticeRedCount > 0
        || ActivityManager.Instance.CheckActivityRedPointShowByATType(ActivityType.SignIn) || SeasonMgr.Instance.GetSeasonRedPonit);

    static void Explain(Node icon, string title, string text) =>
        UIPopupTipsExt.ShowItem(icon, Localization.GetText(title), Localization.GetText(text), eTipsPos.Below);
}
