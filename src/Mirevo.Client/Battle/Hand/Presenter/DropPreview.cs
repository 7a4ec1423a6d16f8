namespace Mirevo.Client.Battle;

/// <summary>Shows what a drag would do: where the piece would stand, what it would reach, and with whom it would change places.</summary>
sealed class DropPreview(UIBattleMirevoPresenter hand, DropTarget places)
{
    readonly RangeMarks _range = new();
    readonly SwapPreview _swap = new();
    readonly UpgradeGlows _glows = new();

    /// <summary>Leads from the piece to where it would go.</summary>
    FXArrowLine? _arrow;

    /// <summary>The cell or place under the pointer.</summary>
    Component? _hovered;

    ERoundPhase? _phase;

    /// <summary>Two pieces are shown as if they had changed places.</summary>
    public bool IsSwapping => _swap.IsShown;

    static InputListenerManager Pointer => InputListenerManager.Instance;

    public void Begin(DraggedPiece drag) => _glows.Show(drag.Piece);

    public void End(DraggedPiece drag)
    {
        _swap.Leave(drag);
        _hovered = null;
        _range.Clear();
        HideArrow();
        _glows.Clear();
    }

    /// <summary>With the phase other pieces can be upgraded.</summary>
    /// <param name="drag">Null for none.</param>
    public void Follow(ERoundPhase? phase, DraggedPiece? drag)
    {
        if (phase == _phase)
            return;
        _phase = phase;
        if (drag is not null && phase is ERoundPhase.RP_BUILD_FORMATION or ERoundPhase.RP_BATTLE)
            _glows.Show(drag.Piece);
    }

    /// <summary>Leads the copy of the piece after the pointer, and into places where it could be put.</summary>
    public void Update(DraggedPiece drag)
    {
        var target = FindTarget(drag.Piece);
        if (target != _hovered)
            Hover(drag, target);
        if (target == null)
            drag.HangAt(Pointer.CurrentPressPos, Pointer.GetCurSelectUIList().Count > 0);
    }

    /// <summary>An own cell or place of the bench.</summary>
    Component? FindTarget(UIChessData piece)
    {
        if (Pointer.GetCurSelectUIList().Count > 0 || UIBattleSellArea.Instance is { IsSellHeroArea: true })
            return null;
        var owner = BattleLogicHelper.LockPlayer!.ID;
        if (hand.CanOperationChessman && TouchRaycaster.RayCast<BattleChessGrid>(0, -1) is { IsOwnHalf: true } cell && cell.OwnId == owner)
            return cell;
        return TouchRaycaster.RayCast<HeroCardElement>(0, -1) is { } place && place.OwnId == owner && places.IsInUse(place)
            && !piece.isInShareSlot ? place : null;
    }

    void Hover(DraggedPiece drag, Component? target)
    {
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
        if (there == drag.Piece)
        {
            drag.Hide();
            return;
        }
        drag.StandAt(target.Node);
        if (hand.IsShowDragLineEffect && HomeOf(drag.Piece) is { } home)
            ShowArrow(home, target.Node);
        if (SwapPreview.IsChessmanSwappable(drag.Piece, there) && !there.isInShareSlot)
            _swap.Enter(drag, there, HomeOf(drag.Piece));
    }

    void HideArrow()
    {
        if (_arrow is not { } arrow)
            return;
        _arrow = null;
        arrow.Close();
        SceneObjectPoolMgr.Recycle(arrow.Node);
    }

    void ShowArrow(Node from, Node to)
    {
        _arrow = SceneObjectPoolMgr.Alloc<FXArrowLine>();
        _arrow?.Open(from, to);
    }

    /// <summary>Null for a card of the shop.</summary>
    static Node? HomeOf(UIChessData piece) =>
        piece.isInBag ? UIChessmanPresenterPanel.Instance?.GetCardElement(piece)?.Node
            : piece.isInBoard ? SceneTemplatesArea.Instance.GetGrid(piece.PosX, piece.PosY)?.Node
            : null;
}
