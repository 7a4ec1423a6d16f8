namespace Mirevo.Client.Battle;

/// <summary>
/// Drags items between pieces and the warehouse. Each window that shows items has a handler of its own; all hear of every press on any
/// item, and the window's answer decides whose it is.
/// </summary>
public sealed class UIBattleEquipDragHandler : IDisposable
{
    readonly Func<EquipSource, InputListener.State, bool> _check;
    readonly InputCallback _callback;

    EquipSource _item;
    UIEquipElement? _copy;
    UIChessData _hovered;
    bool _isValid, _isShopClosed;

    /// <summary>Called after a piece has been given an item.</summary>
    public Action? WearEquipEvent;

    /// <param name="check">Told what happens to an item. Answers whether this handler may go on.</param>
    public UIBattleEquipDragHandler(Func<EquipSource, InputListener.State, bool> check)
    {
        _check = check;
        _callback = new() { PressCallBack = OnTouch, ClickCallBack = OnClick, DragCallBack = OnDrag, CancelCallBack = OnCancelTouch };
        InputListenerManager.RegisterInputMultiEvent(typeof(UIEquipElement), _callback, PriorityType.UI);
    }

    public bool IsDragging => _copy != null;

    static InputListenerManager Pointer => InputListenerManager.Instance;

    static UIBattleMirevoPresenter Hand => UIBattleMirevoPresenter.Instance;

    public void Dispose()
    {
        InputListenerManager.UnInputMultiEvent(typeof(UIEquipElement), _callback);
        DropCopy();
    }

    void OnTouch()
    {
        _item = Pointer.CurSelectObject?.Get<UIEquipElement>()?.EquipSrc ?? default;
        _isValid = _item is { IsValid: true, isConsumable: false, isTemp: false } && BattleLogicHelper.LockPlayer is { IsCanPresenter: true }
            && _check(_item, InputListener.State.Touch);
    }

    void OnClick()
    {
        if (_item.IsValid)
            _check(_item, InputListener.State.Click);
    }

    void OnDrag()
    {
        if (!_isValid || !_check(_item, InputListener.State.Drag))
            return;
        if (_copy == null)
            Begin();
        var size = _copy!.RectNode.Rect.Size * _copy.Node.Scale.AsVector2();
        _copy.Node.Position = Pointer.GetInputMouseWorldPos() with { Z = _copy.Node.Position.Z } + new Vector3(-size.X / 2, size.Y / 2, 0);
        var piece = PieceUnderPointer();
        if (piece == _hovered)
            return;
        _hovered = piece;
        if (piece.IsNotNull)
            Hand.SetChessmanInfoActive(piece);
        else
            Hand.SetChessmanInfoActive(false, default);
    }

    void Begin()
    {
        _copy = UIBattleHelper.CreatEquipElement(_item)!;
        _copy.SetTriggerActive(false);
        _copy.Node.ResetTransfrom(UIBattleMirevoMode.Instance.Node);
        if (UIHeroSelectPanel.Instance is not { IsOpen: true } shop)
            return;
        _isShopClosed = true;
        UISwitchViewControl.Instance.CloseView(shop.Node, true);
    }

    void OnCancelTouch(InputListener.State state)
    {
        var isDropped = IsDragging && state == InputListener.State.Drag;
        DropCopy();
        if (!isDropped)
            return;
        _check(_item, InputListener.State.CancelTouch);
        if (BattleLogicHelper.LockPlayer is { IsCanPresenter: true } player && _item.Handler != 0 && !Wear(player))
            TakeOff();
        (_item, _hovered) = (default, default);
        if (!_isShopClosed)
            return;
        _isShopClosed = false;
        UISwitchViewControl.Instance.OpenView(UIHeroSelectPanel.Instance.Node, true);
    }

    bool Wear(ChessPlayerBridge player)
    {
        var piece = PieceUnderPointer();
        if (piece.IsNull || !piece.isHero || piece.playerIndex != player.ID || piece.isShareTarget)
            return false;
        if (piece.sourceEntity == _item.ChessEntity)
            return true;
        if (!piece.hasEmptyEquipSlots)
        {
            UIBattleHelper.ShowErrorPopTips("Battle_Error_09", "Sound/UI/equipfull");
            return false;
        }
        var handle = piece.CharacterData.handle;
        if (_item.ChessEntity != default)
            BattleLogicHelper.LockController.req_transferItem((int)_item.Handler, (int)handle);
        else
            BattleLogicHelper.LockController.req_UseEquipment(handle, _item.Handler);
        WearEquipEvent?.Invoke();
        HudSound.Play("Sound/UI:equipequipment");
        return true;
    }

    void TakeOff()
    {
        if (_item.ChessEntity == default)
            return;
        BattleLogicHelper.LockController.req_TakeOffItem((int)_item.Handler);
        Hand.SetChessmanInfoActive(false, default);
    }

    void DropCopy()
    {
        if (_copy is not { } copy)
            return;
        _copy = null;
        copy.ClearView();
        copy.SetTriggerActive(true);
        SceneObjectPoolMgr.Recycle(copy.Node);
    }

    static UIChessData PieceUnderPointer() =>
        UIBattleHelper.GetSelectChessmanData(Pointer.GetSelectObject(typeof(HeroCardElement), typeof(BattleChessGrid))).Item2 is { isInShop: false, isInShareSlot: false } piece ? piece : default;
}
