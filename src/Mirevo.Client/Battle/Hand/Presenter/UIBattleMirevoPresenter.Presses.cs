/*
 * Follows a press from touch down to release. OnActionPress finds the piece under it, explains it
 * and selects it for a possible drag; OnLongPress on empty ground shows signs above all pieces,
 * and OnTouchUp takes them down again. Flags set while the pointer goes down decide at the release
 * whether the shop closes and whether the selection is dropped.
 */
namespace Mirevo.Client.Battle;

public partial class UIBattleMirevoPresenter
{
    const string SharePlace = "ShareCardElement";

    /// <summary>What lies under the present press.</summary>
    UIChessData _curPressCard;

    /// <summary>Opens the panels again that have made room for the signs above all pieces.</summary>
    Action? _tipCacheEvent;

    /// <summary>
    /// The first is set if the press began on empty ground, so that the release deselects. The
    /// second is set for a bench piece pressed while the shop is open: the release closes the shop,
    /// unless a drag has cleared the flag before. The third limits a piece from a shared slot to
    /// the building phase.
    /// </summary>
    bool _isUnVailSelectCard, _isPressHandCard, _isShared;

    /// <summary>All pieces show what they are, as long as the player holds the ground.</summary>
    public bool IsShowAllChessmanInfo { get; private set; }

    public void OnActionPress()
    {
        // Runs before the checks, so any press lets waiting over-limit marks appear, even one that
        // is refused below.
        ForceHiddenOverLimitEffect = false;
        _shopPress.Begin();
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
                // With the shop open, a press on a board piece just closes the shop; it takes
                // another press to select the piece.
                if (_curPressCard.isInBoard)
                {
                    UISwitchViewControl.Instance.CloseView(shop.Node, true);
                    return;
                }
                _isPressHandCard = _curPressCard.isInBag;
            }
        }
        // Has to come before the selection, as it may fill _curPressCard when that is still empty.
        // Shop cards are selected below but not explained here.
        OnShowChessmanInfo(default);
        if (BattleLogicHelper.MayAct && _curPressCard.IsNotNull)
            SetCurSelectChessman(_curPressCard);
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
        // The cache is emptied before it runs, so the panels can't be opened twice.
        // IsShowAllChessmanInfo stays true until they are open again.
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
        // While pieces can't be moved, those on the board are looked up as entities too, and
        // either find means that the press isn't on the ground.
        return (CanOperationChessman || UIBattleHelper.GetEntityByGridChess(pressed) == default)
            && UIBattleHelper.GetSelectChessmanData(pressed, !CanOperationChessman).IsNull;
    }

    protected virtual void OnTouchDown()
    {
        _walk.OnPress();
        _isUnVailSelectCard = CheckUnVailCardSelect();
    }

    protected virtual void OnTouchUp()
    {
        (_isWaitActionPress, _curPressCard) = (false, default);
        _zoom.LetGo();
        if (IsShowAllChessmanInfo)
            SetChessmanTipsActive(false);
        _shopPress.End();
        // Still set here means that no drag took over, so the press was for the bench piece and
        // the shop gives way to it.
        if (_isPressHandCard)
        {
            _isPressHandCard = false;
            UISwitchViewControl.Instance.CloseView(UIHeroSelectPanel.Instance.Node, true);
        }
        // A press that began on a piece or control keeps the selection; one that began on the
        // ground clears it.
        if (!_isUnVailSelectCard)
            return;
        _isUnVailSelectCard = false;
        SetChessmanInfoActive(false, default);
    }

    /// <returns>The piece that the press is for.</returns>
    protected virtual UIChessData OnPressCardChange(UIChessData data) => data;

    protected virtual void OnSelectChessman(UIChessData data) { }
}
