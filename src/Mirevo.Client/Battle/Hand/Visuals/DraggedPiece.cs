namespace Mirevo.Client.Battle;

/// <summary>
/// The copy of a piece that hangs on the pointer; the piece itself stays where it stands. Over the table it is a figure, over the shelf
/// its picture.
/// </summary>
sealed class DraggedPiece
{
    const float LiftTime = .08f, Lift = .35f, LiftedSize = 1.1f, CardLift = 70, CardSize = .7f;

    readonly Node? _figure, _ring;
    readonly RoleEntityPerformer? _mover;
    readonly Vector3 _size;
    readonly double _start = Time.Real;
    bool _isCarried;

    public DraggedPiece(UIChessData piece, Node cardParent)
    {
        Piece = piece;
        Card = UIBattleHelper.CreatHeroCard()!;
        Card.FreshView(piece);
        Card.SetModelTipInfoActive(false);
        Card.SetTriggerActive(false);
        Card.Node.ResetTransfrom(cardParent);
        Card.Node.LocalScale = new Vector3(CardSize);
        Card.Node.Add<CanvasGroup>().BlocksHits = false;
        Card.IsDrag = piece.isInBag;
        _figure = UIBattleHelper.GetDragHeroModelInUI(piece);
        if (_figure != null)
        {
            _size = _figure.LocalScale;
            _figure.Rotation = Facing.Waiting;
            _mover = _figure.Get<RoleEntityPerformer>();
            _ring = SceneObjectPoolMgr.Alloc(PieceRings.Effect, _figure);
            _ring?.SetLayer(Layers.Default, true);
        }
        Hide();
    }

    public UIChessData Piece { get; }

    /// <summary>What is seen over the shelf.</summary>
    public UIBattleHeroCardElement Card { get; }

    /// <summary>Null if the piece has none.</summary>
    public Node? Figure => _figure;

    static ChessmanAnimConfig Movements => BattleConfig.Instance.ChessmanAnimCfg;

    /// <summary>Stands in a place where it could be put.</summary>
    public void StandAt(Node place)
    {
        ShowCard(false);
        if (_figure == null)
            return;
        (_figure.Position, _figure.LocalScale) = (place.Position, _size);
        ShowFigure(isCarried: false);
    }

    public void Hide()
    {
        ShowCard(false);
        _figure?.SetActive(false);
    }

    /// <param name="pixel">From the bottom left of the screen.</param>
    public void HangAt(Vector2 pixel, bool isOverWindow)
    {
        var isFigure = !isOverWindow && _figure != null && BattleCamera.HasInstance;
        ShowCard(!isFigure);
        if (!isFigure)
        {
            _figure?.SetActive(false);
            if (Card.GetAbove<Canvas>() is { } canvas)
                Card.Node.Position = canvas.ScreenToWorld(pixel) + new Vector3(0, CardLift, 0) * Card.Node.Scale;
            return;
        }
        ShowFigure(isCarried: true);
        var lifted = (float)Math.Min(1, (Time.Real - _start) / LiftTime);
        _figure!.Position = BattleCamera.Instance.GroundAt(pixel) + new Vector3(0, Lift * lifted, 0);
        _figure.LocalScale = _size * float.Lerp(1, LiftedSize, lifted);
    }

    public void End()
    {
        Card.Node.Get<CanvasGroup>()?.DestroyNow();
        Card.ClearView();
        SceneObjectPoolMgr.Recycle(Card.Node);
        if (_figure == null)
            return;
        SceneObjectPoolMgr.Recycle(_ring);
        _mover?.StopCurAnim();
        _figure.LocalScale = _size;
        UIBattleHelper.RecycleDragUIModel(_figure, 0);
    }

    void ShowCard(bool isShown)
    {
        if (Card.Node.ActiveSelf == isShown)
            return;
        Card.Node.SetActive(isShown);
        if (isShown)
            Card.PlayLoopAnim(Movements.CatchAnimName, true);
    }

    /// <summary>It dangles from the pointer, or stands with a ring around it.</summary>
    void ShowFigure(bool isCarried)
    {
        if (!_figure!.ActiveSelf)
        {
            _figure.SetActive(true);
            // Figures forget their look when they are hidden.
            UIBattleHelper.SetModelShader(_figure, UIBattleHelper.ShaderModelType.Alpha, 0);
        }
        _ring?.SetActive(!isCarried);
        if (isCarried == _isCarried)
            return;
        _isCarried = isCarried;
        _mover?.PlayAnim(isCarried ? Movements.CatchAnimName : Movements.IdleAnimName, 0, 0, 0);
    }
}
