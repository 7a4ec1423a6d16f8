/*
 * Follows one press on an item picture from touch to release. OnTouch stores the item and whether
 * it may be dragged, OnDrag creates a loose copy and moves it with the pointer, and OnCancelTouch
 * removes the copy and passes the item to the give area or to Drop. The callbacks share the stored
 * item, the hovered piece and the copy, whose presence is what counts as dragging. Recipes and
 * shop are put aside when a drag begins and brought back when it ends. The constructor registers
 * the callbacks, so the owner has to call Dispose to remove them.
 */
namespace Mirevo.Client.Battle;

/// <summary>
/// Drags items between pieces and the warehouse. Each window that shows items has a handler of its own; all hear of every press on any
/// item, and the window's answer decides whose it is.
/// </summary>
public sealed partial class UIBattleEquipDragHandler : IDisposable
{
    readonly Func<EquipSource, InputListener.State, bool> _check;
    readonly InputCallback _callback;

    EquipSource _item;
    UIEquipElement? _copy;
    /// <summary>
    /// The piece last found under the item. The info view is refreshed only when this changes, not
    /// on each drag step.
    /// </summary>
    UIChessData _hovered;
    bool _isValid, _isShopClosed;

    /// <summary>A piece was explained before the drag. It stays so until the item is over another one.</summary>
    bool _isKept;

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
        // The window is asked last, so it hears of a touch only for items that can be dragged at a
        // time when the player may act.
        _isValid = _item is { IsValid: true, isConsumable: false, isTemp: false } && BattleLogicHelper.MayAct
            && _check(_item, InputListener.State.Touch);
    }

    void OnClick()
    {
        // _isValid isn't asked here, so consumable and temporary items can't be dragged but still
        // open their recipes.
        if (!_item.IsValid || !_check(_item, InputListener.State.Click))
            return;
        UISwitchViewControl.Instance.OpenView(UIEquipComposeTreePanel.Instance.Node, _item,
            _item.CurState == EquipSource.State.InRoundChoose);
        UIBattleGiveEquipArea.Offer(_item);
    }

    void OnDrag()
    {
        if (!_isValid || !_check(_item, InputListener.State.Drag))
            return;
        // The copy is made on the first drag step that the window accepts; a plain click makes
        // none.
        if (_copy == null)
            Begin();
        var size = _copy!.RectNode.Rect.Size * _copy.Node.Scale.AsVector2();
        // Shifts the copy by half its scaled size, left and up, and keeps its depth: at 80 by 60
        // the offset is (-40, 30).
        _copy.Node.Position = Pointer.GetInputMouseWorldPos() with { Z = _copy.Node.Position.Z } + new Vector3(-size.X / 2, size.Y / 2, 0);
        // Over the open tip the hovered piece stays as it was, so the tip that is being aimed at
        // isn't replaced or hidden.
        if (IsOverTip)
            return;
        var piece = PieceUnderPointer();
        if (piece == _hovered)
            return;
        _hovered = piece;
        _isKept &= piece.IsNull;
        // A piece under the item is explained first; without one, the wearer is shown again. For
        // an item from the warehouse the info is hidden, unless it was open before the drag and no
        // piece has been hovered since.
        if (piece.IsNotNull)
            Explain(piece);
        else if (_item.ChessEntity != default)
            Hand.SetChessmanInfoActive(new UIChessData(_item.ChessEntity));
        else if (!_isKept)
            Hand.SetChessmanInfoActive(false, default);
    }

    static void Explain(UIChessData piece)
    {
        Hand.SetCurSelectChessman(piece);
        if (Hand.CanOperationChessman)
            Hand.SetChessmanInfoActive(true, piece);
        else
            Hand.SetChessmanInfoActive(piece);
    }

    void Begin()
    {
        _copy = UIBattleHelper.CreatLooseEquip(_item, UIBattleMirevoMode.Instance.Node)!;
        // Read before the wearer is shown below, so that it tells the state from before the drag.
        _isKept = BattleHeroTipElement.Instance is { IsOpen: true };
        if (_item.ChessEntity != default)
            Hand.SetChessmanInfoActive(new UIChessData(_item.ChessEntity));
        UIBattleGiveEquipArea.Offer(_item);
        if (UIEquipComposeTreePanel.Instance is { IsOpen: true } recipes)
            recipes.SetWindowActive(false);
        if (UIHeroSelectPanel.Instance is not { IsOpen: true } shop)
            return;
        _isShopClosed = true;
        UISwitchViewControl.Instance.CloseView(shop.Node, true);
    }

    void OnCancelTouch(InputListener.State state)
    {
        // Must be read before DropCopy, which clears the copy and with it IsDragging.
        var isDropped = IsDragging && state == InputListener.State.Drag;
        DropCopy();
        if (!isDropped)
            return;
        _check(_item, InputListener.State.CancelTouch);
        // The give area goes before any piece. Both ways come before _item is cleared, because
        // Drop still reads it.
        if (UIBattleGiveEquipArea.HasInstance && UIBattleGiveEquipArea.Instance.IsGiveEquipArea)
            UIBattleGiveEquipArea.Instance.OnGiveEquip();
        else if (BattleLogicHelper.LockPlayer is { IsCanPresenter: true } player)
            Drop(player);
        if (UIBattleGiveEquipArea.HasInstance && !UIBattleGiveEquipArea.Instance.IsGiveEquipArea)
            UIBattleGiveEquipArea.Offer(default);
        (_item, _hovered) = (default, default);
        // Either Begin hid this window, or Wear has just opened it for an item that can now be
        // made.
        if (UIEquipComposeTreePanel.Instance is { IsOpen: true } recipes)
        {
            recipes.SetWindowActive(true);
            recipes.CheckComposeEquipButton(false);
        }
        // The shop opens again only if this drag closed it.
        if (!_isShopClosed)
            return;
        _isShopClosed = false;
        UISwitchViewControl.Instance.OpenView(UIHeroSelectPanel.Instance.Node, true);
    }

    void DropCopy()
    {
        // Dispose and each release call this, with or without a drag, so a missing copy is normal.
        if (_copy is not { } copy)
            return;
        _copy = null;
        UIBattleHelper.RecycleLooseEquip(copy);
    }
}
