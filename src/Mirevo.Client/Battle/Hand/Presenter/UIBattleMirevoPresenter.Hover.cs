/*
 * Shows during a drag what dropping the piece here would do. MoveChess looks for a target under
 * the pointer and calls Hover when it differs from _hovered; Hover takes down the signs of the
 * last target and puts up range, arrow and swap for the new one. Without a target the copy of the
 * piece hangs at the pointer. The glows follow the phase instead of the pointer.
 */
namespace Mirevo.Client.Battle;

public partial class UIBattleMirevoPresenter
{
    readonly RangeMarks _range = new();
    readonly SwapPreview _swap = new();
    readonly UpgradeGlows _glows = new();

    /// <summary>An arrow leads from the piece to where it would go.</summary>
    [NotAuthored] public bool IsShowDragLineEffect;

    FXArrowLine? _arrow;

    /// <summary>The cell or place under the pointer.</summary>
    Component? _hovered;

    /// <summary>
    /// The phase at the last check; null at first, so the first phase counts as a change.
    /// </summary>
    ERoundPhase? _curPhase;

    /// <summary>Two pieces are shown as if they had changed places.</summary>
    public bool IsSwappingPreview => _swap.IsShown;

    public void SetDragLineEffectActive(bool value) => IsShowDragLineEffect = value;

    /// <summary>Leads the copy of the piece after the pointer, and into places where it could be put.</summary>
    void MoveChess()
    {
        if (_drag is not { } drag || _isSendPresenterCmd || IsOnTips || !BattleLogicHelper.MayAct)
            return;
        var target = FindTarget(drag.Piece);
        if (target != _hovered)
            Hover(drag, target);
        // Over a target the copy stays where Hover has put it; without one it has to be moved in
        // each pass.
        if (target == null)
            drag.HangAt(Pointer.CurrentPressPos, Pointer.GetCurSelectUIList().Count > 0);
    }

    /// <summary>An own cell or place of the bench.</summary>
    Component? FindTarget(UIChessData piece)
    {
        // Controls and the sell area cover the ground, so nothing behind them counts as a target.
        if (Pointer.GetCurSelectUIList().Count > 0 || UIBattleSellArea.Instance is { IsSellHeroArea: true })
            return null;
        // Cells come before bench places, and while pieces can't be moved on the board the search
        // goes straight to the bench.
        if (CanOperationChessman && TouchRaycaster.RayCast<BattleChessGrid>(0, -1) is { IsOwnHalf: true } cell && cell.OwnId == Player!.ID)
            return cell;
        return TouchRaycaster.RayCast<HeroCardElement>(0, -1) is { } place && place.OwnId == Player!.ID && IsInUse(place)
            && !piece.isInShareSlot ? place : null;
    }

    void Hover(DraggedPiece drag, Component? target)
    {
        // The old swap and arrow must go first, since the code below may overwrite the state
        // needed to undo them.
        _swap.Leave(drag);
        HideArrow();
        _hovered = target;
        var there = target is BattleChessGrid cell ? UIBattleHelper.FindUIChessDataFromXY(cell.GridX, cell.GridY)
            : target is HeroCardElement place ? place.Data
            : default;
        if (target is BattleChessGrid from && there != drag.Piece)
            _range.Show(drag.Piece, from);
        else
            _range.Clear();
        if (target == null)
            return;
        // Back over its own place the piece itself is seen, so the copy is hidden and neither
        // arrow nor swap is shown.
        if (there == drag.Piece)
        {
            drag.Hide();
            return;
        }
        drag.StandAt(target.Node);
        if (IsShowDragLineEffect && HomeOf(drag.Piece) is { } home)
            ShowArrow(home, target.Node);
        if (SwapPreview.IsChessmanSwappable(drag.Piece, there) && !there.isInShareSlot)
            _swap.Enter(drag, there, HomeOf(drag.Piece));
    }

    void HideHover()
    {
        // With _hovered forgotten, the next target counts as new even if it is the same cell as
        // before.
        _hovered = null;
        _range.Clear();
        HideArrow();
    }

    void HideArrow()
    {
        if (_arrow is not { } arrow)
            return;
        // The field is emptied before the arrow goes back to the pool, so a second call can't
        // recycle it twice.
        _arrow = null;
        arrow.Close();
        SceneObjectPoolMgr.Recycle(arrow.Node);
    }

    void ShowArrow(Node from, Node to)
    {
        // Overwrites _arrow, so HideArrow has to run before; if the pool gives nothing, no arrow
        // is shown.
        _arrow = SceneObjectPoolMgr.Alloc<FXArrowLine>();
        _arrow?.Open(from, to);
    }

    /// <summary>Null for a card of the shop.</summary>
    static Node? HomeOf(UIChessData piece) =>
        piece.isInBag ? UIChessmanPresenterPanel.Instance?.GetCardElement(piece)?.Node
            : piece.isInBoard ? SceneTemplatesArea.Instance.GetGrid(piece.PosX, piece.PosY)?.Node
            : null;

    /// <summary>With the phase other pieces can be upgraded.</summary>
    void FreshGlowsOnPhaseChange()
    {
        if (Phase == _curPhase)
            return;
        _curPhase = Phase;
        if (_drag is { } drag && _curPhase is ERoundPhase.RP_BUILD_FORMATION or ERoundPhase.RP_BATTLE)
            _glows.Show(drag.Piece);
    }
}
