namespace Mirevo.Client.Economy;

/// <summary>Sells paid passes: a card for each, of which one is in front.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIBuyPassport")]
[Until(Stay.Page)]
public class UIBuyPassport : MallPage<UIBuyPassport, HallBattlePassportBuyState>, IScreen<UIBuyPassport>
{
    const float MoveInterval = 400, SwipeLength = .2f, PopScale = .7f, PopTime = .3f;
    const string NameOfType = "BattlePass_PlanTitle_GeneralTitle_", NameOfParts = NameOfType + "5";

    public UIBuyAnimation ui_animation;

    /// <summary>The cards from left to right.</summary>
    public UIPassportAdvanceSegment UIAdvanceSegment;
    public UIPassportAdvance UIPassportAdvance, UIAdvanceSuper, UIAdvanceSuperPro;

    public Node BtnLeft, BtnRight, BtnOffers, UIBuySucceedPopup;
    public Text TxtTime, TxtBuySucceedTips;

    /// <summary>What lies at both sides.</summary>
    public Text TxtBtnLeft, TxtBtnRight;
    public UIScrollSlider UIDrag;

    int _itemIndex;

    /// <summary>Where the front card has to stand so that it is in the middle of the window, together with those next to it.</summary>
    float MiddleOfCards => ((Next(-1) < 0 ? 0 : 1) - (Next(1) < 0 ? 0 : 1)) * ui_animation.OffsetMain.X / 2;

    UIPassportAdvance[] Cards => [UIPassportAdvance, UIAdvanceSuper, UIAdvanceSuperPro];

    /// <param name="arg">The number of a type or a <see cref="BattlePassportType"/> to show first.</param>
    public static void OpenUI(object? arg = null)
    {
        if (!SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.Passport))
            return;
        if (BattlePassportMgr.Instance.IsValid)
            HallBattlePassportBuyState.Enter(arg);
        else
            UIPopupTips.ShowLocalized("BattlePassport_Tips_9");
    }

    /// <param name="view">Where the player is now.</param>
    /// <inheritdoc cref="OpenUI"/>
    public static void OpenFrom(PassportEventViewType view, object? arg = null)
    {
        BattlePassportMgr.Instance.SendPassportQuorrEvent(PassportEventViewType.UIBuyPassport, view);
        OpenUI(arg);
    }

    public static void ShowUI(object? arg)
    {
        ShowPopup(BattlePassportMgr.GetResKey(nameof(UIBuyPassport)), true);
        if (HasInstance)
            Instance.InitUI(arg);
    }

    /// <summary>Turns the buttons for the card in front.</summary>
    public static void SetSwitchBtn(Node card)
    {
        if (!HasInstance)
            return;
        Instance.ShowWay(-1, Instance.BtnLeft, Instance.TxtBtnLeft);
        Instance.ShowWay(1, Instance.BtnRight, Instance.TxtBtnRight);
    }

    public override void OnClose()
    {
        BattlePassportMgr.Instance.SendPassportQuorrEvent(PassportEventViewType.UIHallBattlePassport,
            UIBuySucceedPopup.ActiveSelf ? PassportEventViewType.BuyPassportSucceed : PassportEventViewType.UIBuyPassport);
        base.OnClose();
    }

    public void OnClickLeft() => Move(-1);

    public void OnClickRight() => Move(1);

    public static void ShowOffers() => UIPopupPassOffers.OpenUI();

    public static void ShowAllAwards() => UIPopupPassportEnhancedAward.Open(BattlePassportMgr.Instance.MaxLv);

    public void ShowTimeLeft() => TxtTime.Content = BattlePassportMgr.Instance.PassportTimeRemainingStr(isBuyView: true);

    protected override void OnInitialize()
    {
        UIBuySucceedPopup.SetActive(false);
        UIDrag.Install(way => Move(way == SliderDir.Left ? 1 : -1), SwipeLength);
    }

    protected override void OnVisable()
    {
        base.OnVisable();
        When(BattlePassportMgr.Instance.BuyPassportSucceedNtf, ShowBuySucceedPopup);
        When(BattlePassportMgr.Instance.OnPassportPeriodEnd, OnClose);
        Repeat(ShowTimeLeft, 0, 1);
        BtnOffers.SetActive(PassSales.IsOn);
    }

    void InitUI(object? arg)
    {
        var pass = BattlePassportMgr.Instance;
        UIAdvanceSegment.InitUI();
        for (var i = 0; i < Cards.Length; i++)
            Cards[i].InitUI(pass.PassportTypeDatas.ElementAtOrDefault(i));
        if (!Array.Exists(ui_animation.Tabs, static card => card.ActiveSelf))
        {
            OnClose(); // nothing is left to buy
            return;
        }
        var type = arg switch
        {
            uint chosen => chosen,
            BattlePassportType.Advance_Segment when pass.PassportTypeSegmentDic.Count > 0 => 0u,
            BattlePassportType.Advance when pass.PassportTypeDatas is [var first, ..] => first.TypeId,
            _ => pass.GetShowBuyPassportDefaultView(),
        };
        _itemIndex = 1 + Array.FindIndex(Cards, card => card.PassportData?.TypeId == type);
        if (!ui_animation.Tabs[_itemIndex].ActiveSelf)
            _itemIndex = Array.FindIndex(ui_animation.Tabs, static card => card.ActiveSelf);
        ui_animation.Open(CanvasList[0]!.SortOrder, _itemIndex);
        ((RectNode)ui_animation.Node).AnchoredPosition = new Vector2(MiddleOfCards, 0);
    }

    /// <returns>The next card on one side; −1 if there is none.</returns>
    int Next(int side)
    {
        for (var i = _itemIndex + side; i >= 0 && i < ui_animation.Tabs.Length; i += side)
            if (ui_animation.Tabs[i].ActiveSelf)
                return i;
        return -1;
    }

    void ShowWay(int side, Node button, Text name)
    {
        var next = Next(side);
        button.SetActive(next >= 0);
        name.Content = next < 0 ? "" : Localization.GetText(next == 0 ? NameOfParts : $"{NameOfType}{Cards[next - 1].PassportData!.TypeId}");
    }

    void Move(int side)
    {
        if (Next(side) is not (>= 0 and var next) || !Util.OperateCD.IsOperate(nameof(UIBuyPassport), MoveInterval))
            return;
        _itemIndex = next;
        ui_animation.JumpTo(next);
        Tween.MoveAnchoredX((RectNode)ui_animation.Node, MiddleOfCards, ui_animation.DurationMove);
    }

    void ShowBuySucceedPopup(uint type)
    {
        BattlePassportMgr.Instance.SendPassportQuorrEvent(PassportEventViewType.BuyPassportSucceed, PassportEventViewType.UIBuyPassport);
        TxtBuySucceedTips.Content = Localization.GetText($"BattlePass_PlanName_GeneralName_{type}");
        UIBuySucceedPopup.SetActive(true);
        UIBuySucceedPopup.LocalScale = new Vector3(PopScale);
        Tween.Scale(UIBuySucceedPopup, 1, PopTime).SetEase(Ease.OutBack);
        ui_animation.Node.SetActive(false); // the cards lie above everything else
    }
}

public class HallBattlePassportBuyState : ScreenState<HallBattlePassportBuyState, UIBuyPassport>;
