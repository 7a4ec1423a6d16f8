namespace Mirevo.Client.Battle;

public partial class UIBattleMirevoPresenter
{
    const string SharePlace = "ShareCardElement";

    /// <summary>A card is explained once it is held longer than for a quick click, which would only flicker.</summary>
    const float ExplainTime = .25f;

    /// <summary>What lies under the present press.</summary>
    UIChessData _curPressCard;

    /// <summary>Opens the panels again that have made room for the signs above all pieces.</summary>
    Action? _tipCacheEvent;

    bool _isUnVailSelectCard, _isPressHandCard, _isShared, _isShopChessmanTipInfo;

    /// <summary>All pieces show what they are, as long as the player holds the ground.</summary>
    public bool IsShowAllChessmanInfo { get; private set; }

    public void OnActionPress()
    {
        ForceHiddenOverLimitEffect = false;
        RememberShopPlace();
        if (!IsOperationPressChessman || Player is null)
            return;
        var pressed = Pointer.CurSelectObject;
        _isShared = pressed?.Name.Contains(SharePlace) == true;
        _curPressCard = UIBattleHelper.GetSelectChessmanData(pressed).Item2;
        if (FobblesHelper.CheckChessUIDataMaskEnable(_curPressCard))
            return;
        if (_curPressCard.IsNotNull)
            _curPressCard = OnPressCardChange(_curPressCard);
        if (BattleLogicHelper.MayAct)
        {
            if (_curPressCard.isInShop && IsForbiddenShopDrag)
                return;
            if (UIHeroSelectPanel.Instance is { IsOpen: true } shop)
            {
                if (_curPressCard.isInBoard)
                {
                    UISwitchViewControl.Instance.CloseView(shop.Node, true);
                    return;
                }
                _isPressHandCard = _curPressCard.isInBag;
            }
        }
        OnShowChessmanInfo(default);
        if (BattleLogicHelper.MayAct && _curPressCard.IsNotNull)
            SetCurSelectChessman(_curPressCard);
    }

    /// <summary>Explains a card of the shop.</summary>
    public void OnLongPressCardEvent()
    {
        if (!IsOperationPressChessman
            || UIBattleHelper.GetSelectChessmanData(Pointer.CurSelectObject, false) is not { isInShop: true } card)
            return;
        _isShopChessmanTipInfo = true;
        if (BattleHeroTipShopElement.HasInstance)
            BattleHeroTipShopElement.Instance.FreshView(new CardShowView(card));
    }

    void ExplainHeldCard()
    {
        if (_pressedShopCard != null && !_isShopChessmanTipInfo && !IsDragChessman && Time.Real - _pressTime >= ExplainTime)
            OnLongPressCardEvent();
    }

    public void OnLongPress()
    {
        if (CheckVailEmpleClick())
            SetChessmanTipsActive(true);
    }

    /// <summary>Shows signs above all pieces; open panels make room meanwhile.</summary>
    public void SetChessmanTipsActive(bool active)
    {
        if (active)
        {
            IsShowAllChessmanInfo = true;
            if (UIHeroSelectPanel.Instance is { IsOpen: true } shop)
                MakeRoom(shop.Node);
            if (UIBattleEquipPanel.Instance is { IsOpen: true } items)
                MakeRoom(items.Node);
        }
        UIChessmanInfoShowPresenter.Instance?.SetChessmanInfoActive(active);
        if (active)
            return;
        var reopen = _tipCacheEvent;
        _tipCacheEvent = null;
        reopen?.Invoke();
        IsShowAllChessmanInfo = false;

        void MakeRoom(Node panel)
        {
            UISwitchViewControl.Instance.CloseView(panel, true);
            _tipCacheEvent += () => UISwitchViewControl.Instance.OpenView(panel, true);
        }
    }

    /// <summary>Nothing is selected, and the press is on the ground.</summary>
    public bool CheckVailEmpleClick() =>
        CurPresenterChessman.IsNull && UIBattleEquipPanel.Instance is not { CurSelectEquip.IsValid: true } && CheckUnVailCardSelect();

    /// <summary>The press is on neither a control nor a piece.</summary>
    public bool CheckUnVailCardSelect()
    {
        if (Pointer.GetSelectObject(typeof(RectNode), typeof(EquipmentCollider), typeof(SceneButton)) != null)
            return false;
        var pressed = Pointer.CurSelectObject;
        return (CanOperationChessman || UIBattleHelper.GetEntityByGridChess(pressed) == default)
            && UIBattleHelper.GetSelectChessmanData(pressed, !CanOperationChessman).IsNull;
    }

    protected virtual void OnTouchDown() => (_isPressed, _isUnVailSelectCard) = (true, CheckUnVailCardSelect());

    protected virtual void OnTouchUp()
    {
        (_isWaitActionPress, _isDragCamera, _aroundSetValue, _lastMoveDelta) = (false, false, 0, default);
        (_curPressCard, _pressedShopCard) = (default, null);
        if (IsShowAllChessmanInfo)
            SetChessmanTipsActive(false);
        if (_isShopChessmanTipInfo)
        {
            _isShopChessmanTipInfo = false;
            if (BattleHeroTipShopElement.HasInstance)
                BattleHeroTipShopElement.Instance.CloseView();
        }
        if (_isPressHandCard)
        {
            _isPressHandCard = false;
            UISwitchViewControl.Instance.CloseView(UIHeroSelectPanel.Instance.Node, true);
        }
        if (!_isUnVailSelectCard)
            return;
        _isUnVailSelectCard = false;
        SetChessmanInfoActive(false, default);
    }

    /// <returns>The piece that the press is for.</returns>
    protected virtual UIChessData OnPressCardChange(UIChessData data) => data;

    protected virtual void OnSelectChessman(UIChessData data) { }
}
