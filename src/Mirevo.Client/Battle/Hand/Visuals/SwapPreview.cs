namespace Mirevo.Client.Battle;

/// <summary>Shows two pieces as if they had changed places.</summary>
sealed class SwapPreview
{
    /// <summary>Far below the table.</summary>
    const float Hidden = -1000;

    Node? _figure;

    /// <summary>Who would leave the place. Empty without a preview.</summary>
    public UIChessData Other { get; private set; }

    public bool IsShown => Other != default;

    /// <summary>Whether dropping the first on the second exchanges them.</summary>
    public static bool IsChessmanSwappable(UIChessData chessA, UIChessData chessB) =>
        chessA.IsNotNull && chessB.IsNotNull && chessA != chessB
        && (chessA.isInBoard && chessB.isInBoard || chessA.isInBag && chessB.isInBag)
        && !UIBattleHelper.GetCanUpgradeListByUseCard((uint)chessA.Res!.SheetData.id).Contains((uint)chessB.Res!.SheetData.id);

    /// <param name="home">Where the dragged piece stands.</param>
    public void Enter(DraggedPiece drag, UIChessData other, Node? home)
    {
        if (home == null || drag.Figure == null || UIBattleHelper.GetDragHeroModelInUI(other) is not { } figure)
            return;
        (Other, _figure) = (other, figure);
        (figure.Position, figure.Rotation) = (home.Position, Facing.Waiting);
        Show(drag.Piece, false);
        Show(other, false);
        UIBattleHelper.SetModelShader(figure, UIBattleHelper.ShaderModelType.AlphaByTime, 0);
        UIBattleHelper.SetModelShader(drag.Figure, UIBattleHelper.ShaderModelType.AlphaByTime, 0);
    }

    public void Leave(DraggedPiece drag)
    {
        if (!IsShown)
            return;
        Show(drag.Piece, true);
        Show(Other, true);
        UIBattleHelper.SetModelShader(drag.Figure, UIBattleHelper.ShaderModelType.Alpha, 0);
        UIBattleHelper.RecycleDragUIModel(_figure!, 0);
        (Other, _figure) = (default, null);
    }

    static void Show(UIChessData piece, bool isShown)
    {
        if (piece.IsNull)
            return;
        if (piece.ModelRoot is { } figure)
            figure.LocalPosition = figure.LocalPosition with { Y = isShown ? 0 : Hidden };
        if (UIChessmanInfoShowPresenter.Instance?.GetMountView(piece) is { } signs)
            signs.IsAway = !isShown;
    }
}
