namespace Mirevo.Client.Battle;

/// <summary>Where pieces are sold: lies on the shelf as long as a piece is looked at that can be sold.</summary>
[ResourceConfig("UI/Templates/Battle/Tips/Element/UIBattleSellArea")]
public class UIBattleSellArea : TemplateSingleton<UIBattleSellArea>
{
    /// <summary>A click that was meant for what lay here before sells nothing.</summary>
    const float ClickPause = .5f;

    public Animator Anim_SellArea;

    /// <summary>What new players are asked before a sale.</summary>
    public UIGuideTipConfig GuideTip_LeftSellArea, GuideTip_RightSellArea;

    /// <summary>Takes drags over it, too: they sell the piece that is selected.</summary>
    public Image Rect_Sell;
    public Node SellModelPoint;
    public Text Text_SellPrice;
    [Optional] public Node? FX_Sell;

    /// <summary>Beside the explanation of the piece, not in place of the damage list.</summary>
    [NotAuthored] public bool IsShowInLeft = true;

    UIBattleHeroCardElement? _sellCardObj;
    UIChessData _sellingCard;
    uint _price;
    double _openedAt;

    /// <summary>The present press began here, but too soon.</summary>
    bool _isMistaken;

    /// <summary>A piece hangs over the area.</summary>
    public bool IsSellHeroArea { get; private set; }

    public bool IsOpenSellArea { get; private set; }

    public void Install()
    {
        if (BattleLogicHelper.CreateInfo!.Mode == BattleMode.MirevoTeam)
            return;
        SetSellPos(GameSettings.Instance.SellPosOn);
        AtDestroy(GameSettings.Instance.SellPosCallBack.Begin(SetSellPos)); // also while the shop hides the area
    }

    public void SetSellPos(bool isRight) => IsShowInLeft = !isRight;

    /// <param name="data">Its price is shown.</param>
    public void SetSellAreaActive(bool active, UIChessData data)
    {
        if (!BattleLogicHelper.MayAct)
            return;
        if (!active)
        {
            if (!IsOpenSellArea)
                return;
            Close();
            return;
        }
        _sellingCard = default;
        if (!IsOpenSellArea)
        {
            IsOpenSellArea = Rect_Sell.HitTarget = true;
            _openedAt = Time.UnscaledNow;
            Anim_SellArea.DoReActive();
            Anim_SellArea.DoSetTrigger("Show");
            ClearSellModel();
            UIBattleInfoPanel.Instance?.OnDropAreaChange();
        }
        Text_SellPrice.Node.SetActive(data.IsNotNull);
        if (data.IsNull || data.Res!.SellPrice is var price && price == _price)
            return;
        _price = price;
        Text_SellPrice.Content = Utility.ToCachedString((int)price);
    }

    /// <summary>A piece has been sold.</summary>
    /// <param name="isExitEquip">It wore items, which fly home.</param>
    public void OnSelledCard(UIChessData data, bool isExitEquip)
    {
        ClearSellModel();
        if (data.IsNotNull && (_sellCardObj = UIBattleHelper.CreatHeroCard()) != null)
        {
            _sellCardObj.FreshView(data);
            _sellCardObj.SetModelTipInfoActive(false);
            _sellCardObj.SetTriggerActive(false);
            _sellCardObj.Node.ResetTransfrom(SellModelPoint);
        }
        if (isExitEquip)
            ItemFlight.PlayWorn(data, Rect_Sell.Node.Position);
        Close();
        FX_Sell?.SetActive(false);
        FX_Sell?.SetActive(true);
        _sellingCard = data;
    }

    public void ClearSellModel()
    {
        if (_sellCardObj is not { } card)
            return;
        _sellCardObj = null;
        card.ClearView();
        SceneObjectPoolMgr.Recycle(card.Node);
    }

    protected override void Initialize()
    {
        var hand = UIBattleMirevoPresenter.Instance;
        InputListenerManager.RegisterInputEvent(Rect_Sell.Node, new InputCallback
        {
            PressCallBack = () =>
            {
                _isMistaken = Time.UnscaledNow - _openedAt < ClickPause;
                hand.OnActionPress();
            },
            DragCallBack = static () => { }, // a press, and not a tip that a resting mouse may open
            CancelCallBack = hand.OnCancelActionChessman,
        }, PriorityType.UI);
    }

    protected override void Uninitialize()
    {
        ClearSellModel();
    }

    protected override void HookLateUpdate()
    {
        Node.Position = IsShowInLeft
            ? BattleHeroTipElement.Instance?.SellAreaPoint.Position ?? Node.Position
            : UIBattleInfoPanel.Instance.Rect_RightSellPoint.Position;
        UIBattleDPSPanel.Instance?.AnimContent.SetActive(IsShowInLeft || !IsOpenSellArea);
        var isOver = IsOpenSellArea && _sellingCard.IsNull && InputListenerManager.Instance is { IsPress: true } pointer
            && UIBattleMirevoPresenter.Instance is { CurPresenterChessman.IsNotNull: true }
            && !UIBattleHelper.IsDragEquip && !(_isMistaken && pointer.CurSelectObject == Rect_Sell.Node)
            && pointer.IsOver(Rect_Sell.RectNode);
        if (isOver == IsSellHeroArea)
            return;
        IsSellHeroArea = isOver;
        Anim_SellArea.DoSetTrigger(isOver ? "Select" : "Show");
    }

    void Close()
    {
        IsOpenSellArea = IsSellHeroArea = Rect_Sell.HitTarget = false;
        Anim_SellArea.DoSetTrigger("Close");
        UIBattleInfoPanel.Instance?.OnDropAreaChange();
    }
}
