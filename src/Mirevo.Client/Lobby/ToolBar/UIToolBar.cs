namespace Mirevo.Client.Lobby;

/// <summary>
/// The lobby's tool bar: currencies, the menu of pages, friends, the player's portrait and the button for the side
/// menu. Each page chooses which parts to show.
/// </summary>
[ResourceConfig("UI/Templates/Hall/ToolBar/UIToolBar")]
[Until(Stay.Lobby, order: 1)]
public partial class UIToolBar : UIMenu<UIToolBar>
{
    const string MoneyGroup = "UIAward", MenuGroup = "UIToggle", ButtonGroup = "varLayout";

    CityCenterButton _citySwitchButton;
    CitySocialButton _cityFriendButton;
    TextGraphic _textDonutsCount, _textCandyCount, _textGingerbreadCount;
    Node _menuPanel, _socialPanel;
    bool _isShow;

    /// <summary>Whether the bar is shown. The window itself always exists.</summary>
    public static new bool IsVisable
    {
        get => HasInstance && Instance._isShow;
        set
        {
            if (!HasInstance && !value)
                return;
            if (!HasInstance)
                CreateInstance();
            if (HasInstance)
                Instance.Show(value);
        }
    }

    UILink Links => field ??= Get<UILink>()!;

    /// <param name="type">0 shows menu and money, 1 the menu, 2 the money, 3 neither.</param>
    /// <param name="type2">0 shows friends and the player, 1 the player, 2 friends, 3 neither.</param>
    /// <param name="showSwitchBtn">Shows the button for the side menu.</param>
    public static void OpenUI(uint type, uint type2, bool showSwitchBtn)
    {
        ShowPopup();
        if (HasInstance)
            Instance.InitUI(type, type2, showSwitchBtn);
    }

    /// <summary>Closes the friends panel.</summary>
    public static void CloseSocialPanel()
    {
        if (UIHallSocialPanel.HasInstance)
            UIHallSocialPanel.Instance.OnTweenMove(MoveType.Right);
    }

    /// <summary>Opens the friends panel.</summary>
    public void OnAddClickBtn() => UIHallSocialPanel.OpenUI(_socialPanel);

    /// <summary>Target of the animation for received currency; null for items without a counter.</summary>
    public Node? GetAwardFlyEndTransform(ITEMTYPE tp) => tp switch
    {
        ITEMTYPE.GingerbreadMan => Links.Get("picGingerbread"),
        ITEMTYPE.Diamond => Links.Get("picDonuts"),
        ITEMTYPE.Money => Links.Get("picCandy"),
        _ => null,
    };

    protected override void OnInitialize()
    {
        (_textDonutsCount, _textCandyCount, _textGingerbreadCount) = (TextOf("textDonutsCount"), TextOf("textCandyCount"), TextOf("textGingerbreadCount"));
        (_menuPanel, _socialPanel) = (Links.Get("MenuPanel")!, Links.Get("SocialPanel")!);
        _cityFriendButton = Links.Get<CitySocialButton>("CityFriendButton")!;
        _citySwitchButton = Links.Get<CityCenterButton>("CitySwitchButton")!;
        FindMenu();
        Links.Get("picDonuts")?.SetActive(PayManager.OpenDonuts);
        _citySwitchButton.InitUI(() => UIMainMenu.OpenUI(_menuPanel), setRedPoint: false);
        _cityFriendButton.InitUI(OnAddClickBtn, setRedPoint: false);
        Links.AddClickEvent("textDonutsCount", () => UIHallCharge.OpenUI());
        Links.AddClickEvent("imgAddDonuts", () => UIHallCharge.OpenUI());
        Explain("picDonuts", "item_pay_candy_name", "item_pay_candy_des");
        Explain("picCandy", "ItemType_MONEY", "item_free_candy_des");
        Explain("picGingerbread", "item_piece_1100_name", "item_piece_1100_des");
    }

    protected override void OnVisable()
    {
        BagDataMgr.Instance.DataChangeDlg.Add(UpdateMoney);
        ActivityManager.Instance.DataChgDlg += UpdateMoney;
        Localization.DataChgDlg += UpdateMoney;
        FriendsDataMgr.Instance.OnFriendDataChange += UpdateMoney;
        SeasonMgr.Instance.DataChgDlg += UpdateMoney;
        BagDataMgr.Instance.GoodsUpdateDlg.Add(OnBagDataUpdate);
        EmailDataMgr.Instance.DataGetAllEamilChangeDlg += RefreshCitySwitchRedPoint;
        ActivityManager.Instance.SignInNtfDlg += RefreshCitySwitchRedPoint;
        NoticeManager.Instance.DataChgDlg += RefreshCitySwitchRedPoint;
        UpdateMoney();
        RefreshCitySwitchRedPoint();
    }

    protected override void OnInvisable()
    {
        BagDataMgr.Instance.DataChangeDlg.Remove(UpdateMoney);
        ActivityManager.Instance.DataChgDlg -= UpdateMoney;
        Localization.DataChgDlg -= UpdateMoney;
        FriendsDataMgr.Instance.OnFriendDataChange -= UpdateMoney;
        SeasonMgr.Instance.DataChgDlg -= UpdateMoney;
        BagDataMgr.Instance.GoodsUpdateDlg.Remove(OnBagDataUpdate);
        EmailDataMgr.Instance.DataGetAllEamilChangeDlg -= RefreshCitySwitchRedPoint;
        ActivityManager.Instance.SignInNtfDlg -= RefreshCitySwitchRedPoint;
        NoticeManager.Instance.DataChgDlg -= RefreshCitySwitchRedPoint;
    }

    void InitUI(uint type, uint type2, bool showSwitchBtn)
    {
        Show(true);
        _citySwitchButton.Node.SetActive(showSwitchBtn);
        RefreshCitySwitchRedPoint();
        Links.Get(MenuGroup)?.SetActive(type is not (2 or 3));
        Links.Get(MoneyGroup)?.SetActive(type is not (1 or 3));
        _cityFriendButton.Node.SetActive(type2 is not (1 or 3));
        Links.Get("CityMainPlayerButton")?.SetActive(type2 is not (2 or 3));
        ShowPage(PageOnScreen());
    }

    void Show(bool show)
    {
        _isShow = show;
        Links.Get(ButtonGroup)?.SetActive(show);
        Links.Get(MenuGroup)?.SetActive(show);
        Links.Get(MoneyGroup)?.SetActive(show);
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
        if (type is ITEMTYPE.Money or ITEMTYPE.Diamond or ITEMTYPE.GingerbreadMan)
            UpdateMoney();
    }

    void RefreshCitySwitchRedPoint() => _citySwitchButton.UpdateRedPoint(EmailDataMgr.Instance.GetSystemRedCount() > 0
        || ActivityManager.Instance.CheckActivityRedPointShowByATType(ActivityType.SignIn) || SeasonMgr.Instance.GetSeasonRedPonit);

    TextGraphic TextOf(string name) => Links.Get(name)!.Get<TextGraphic>()!;

    void Explain(string icon, string title, string text) => Links.AddClickEvent(icon, () =>
        UIPopupTipsExt.ShowItem(Links.Get(icon), Localization.GetText(title), Localization.GetText(text), eTipsPos.Below));
}
