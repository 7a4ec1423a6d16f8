using EMoveType = Mirevo.Client.Battle.CommandMoveChessman.EMoveType;

namespace Mirevo.Client.Battle;

/// <summary>
/// The player's hand: turns presses on the bench, the board and the shop into what is selected, and what is dropped into wishes for the
/// battle core. Nothing waits for an answer; pieces move when the core reports it. Each of its helpers does one thing; others reach them
/// through the members below.
/// </summary>
public partial class UIBattleMirevoPresenter : ComponentSingleton<UIBattleMirevoPresenter>
{
    /// <summary>How far the camera goes around for each pixel and second.</summary>
    public const float CAMERA_MOVE_SPEED = .15f;

    /// <summary>Empty if nothing is selected.</summary>
    [NotAuthored] public UIChessData CurPresenterChessman;

    /// <summary>Pieces can be moved, sold, and pressed at all. The camera close to the board switches the first and last off.</summary>
    [NotAuthored] public bool IsOperationChessmanInBattle = true, IsOperationChessmanInSell = true, IsOperationPressChessman = true;

    /// <summary>What is dragged stays where it is.</summary>
    [NotAuthored] public bool IsOnTips;

    /// <summary>The player has put a piece on the board in this match.</summary>
    [NotAuthored] public bool IsExitOtherToBattleRecord;

    /// <summary>Cards of the shop stay in it. For the tutorial.</summary>
    [NotAuthored] public bool IsForbiddenShopDrag;

    [NotAuthored] public bool ForceHiddenOverLimitEffect;

    /// <summary>A double click on the ground brings the camera closer.</summary>
    [NotAuthored] public bool IsOpenZoomIn = true;

    /// <summary>An arrow leads from the piece to where it would go.</summary>
    [NotAuthored] public bool IsShowDragLineEffect;

    /// <summary>Called after each purchase.</summary>
    public readonly Signal BuyCardEvent = new();

    /// <summary>Called after each move, with its kind.</summary>
    public readonly Signal<EMoveType> PlayerPresenterEvent = new();

    /// <summary>Bound to everything that holds a piece.</summary>
    [NotAuthored] public InputCallback CardPresenterCallBack = new();

    readonly DropTarget _target;
    readonly DropPreview _preview;
    readonly ShopPress _shopPress;
    readonly MoveQuestions _questions;
    readonly OverLimitMarks _overLimit;
    readonly AvatarWalk _walk;
    readonly BoardZoom _zoom;
    Ends _input;

    public UIBattleMirevoPresenter()
    {
        _target = new(this);
        _preview = new(this, _target);
        _shopPress = new(this, _target);
        _questions = new(this);
        _overLimit = new(this);
        _walk = new(this);
        _zoom = new(this);
    }

    /// <summary>The phase in which pieces go where the player wants.</summary>
    public bool CanOperationChessman => IsOperationChessmanInBattle && Phase == ERoundPhase.RP_BUILD_FORMATION;

    /// <summary>The player is busy with a piece.</summary>
    public bool HasOperation => CurPresenterChessman.IsNotNull || BattleHeroTipElement.Instance is { IsOpen: true };

    /// <summary>The camera is close to the board, and everything around it hidden.</summary>
    public bool IsZoomIn => _zoom.IsIn;

    /// <summary>Two pieces are shown as if they had changed places.</summary>
    public bool IsSwappingPreview => _preview.IsSwapping;

    /// <summary>Marks of the pieces that have to leave the board.</summary>
    public List<Node> CachOverChessEffect => _overLimit.Marks;

    static ERoundPhase? Phase => BattleLogicHelper.Context is { swigCPtr: not 0 } match ? match.currentPhase : null;

    protected static ChessPlayerBridge? Player => BattleLogicHelper.LockPlayer;

    protected static InputListenerManager Pointer => InputListenerManager.Instance;

    public override void Initialize()
    {
        ResgisterInputEvent();
        var settings = GameSettings.Instance;
        (IsOpenZoomIn, IsShowDragLineEffect) = (settings.ZoomScreenOn, settings.GreenLineOpenOn);
        When(settings.ZoomScreenOnChangeCallback, SetZoomActive);
        When(settings.GreenLineOpenCallBack, SetDragLineEffectActive);
        _rings.Begin(Node);
    }

    public override void Uninitialize()
    {
        UpResgisterInputEvent();
        ClearDragCacheShow();
        _rings.End();
        _overLimit.Clear();
        _zoom.End();
    }

    public void ResgisterInputEvent()
    {
        CardPresenterCallBack = new InputCallback
        {
            ClickCallBack = OnClickCardEvent,
            PressCallBack = OnActionPress,
            LongPressCallBack = OnLongPressCardEvent,
            DragCallBack = OnDragChessman,
            CancelCallBack = OnCancelActionChessman,
        };
        _input.Add(InputListenerManager.RegisterInputEvent(typeof(HeroCardElement), CardPresenterCallBack, PriorityType.SceneTrigger));
        _input.Add(InputListenerManager.RegisterInputEvent(typeof(UIBattleHeroCardElement), CardPresenterCallBack, PriorityType.UI));
        _input.Add(InputListenerManager.RegisterInputEvent(typeof(BattleChessGrid), CardPresenterCallBack, PriorityType.SceneTrigger));
        _input.Add(InputListenerManager.TouchLongPressCallback.Begin(OnLongPress));
        _input.Add(InputListenerManager.TouchDoubleCallback.Begin(OnDoubleClick));
        _input.Add(InputListenerManager.TouchDragCallback.Begin(OnTouchDrag));
        _input.Add(InputListenerManager.Instance.TouchDownEvents.Begin(OnTouchDown));
        _input.Add(InputListenerManager.Instance.TouchUpEvents.Begin(OnTouchUp));
    }

    public void UpResgisterInputEvent() => _input.Run();

    /// <summary>A click on a card of the shop buys it.</summary>
    public void OnClickCardEvent() => _shopPress.Buy();

    /// <summary>Explains a card of the shop.</summary>
    public void OnLongPressCardEvent() => _shopPress.Explain();

    public void OnDoubleClick()
    {
        AutoMoveChessman();
        _zoom.OnDoubleClick();
    }

    /// <summary>Up and down leads the camera around the board.</summary>
    public void OnTouchDrag(Vector2 moveDelta) => _zoom.Drag(moveDelta);

    public void SetZoomActive(bool value) => IsOpenZoomIn = value;

    public void SetDragLineEffectActive(bool value) => IsShowDragLineEffect = value;

    /// <summary>What letting go of the selected piece here would mean.</summary>
    public (EMoveType, Point) GetSelectChessmanMoveInfo() => _target.Find();

    public BattleChessGrid? GetInputSelectGridElement(Node? obj) => obj?.Get<BattleChessGrid>();

    /// <inheritdoc cref="MoveQuestions.AskBeforeSale"/>
    public bool CheckSellChessmanSecondaryPopWindow((EMoveType Kind, Point Place) move) => _questions.AskBeforeSale(move);

    /// <inheritdoc cref="MoveQuestions.AskBeforeGift"/>
    public bool CheckGiveChessmanSecondaryPopWindow((EMoveType Kind, Point Place) move) => _questions.AskBeforeGift(move);

    public void SendChessPlayerMoveCommand(ChessPlayerBridge player) => _walk.Send(player);

    /// <summary>Marks the pieces beyond what the level allows, late in this frame.</summary>
    public void ShowOverLimitChess() => _overLimit.ShowSoon();

    public void FreshOverLimitEffect() => _overLimit.Update();

    public void RecycleOverLimitChess() => _overLimit.Clear();

    protected override void HookLateUpdate()
    {
        if (Player is null)
            return;
        _walk.Update();
        if (_drag is { } drag && !_questions.IsOpen && !IsOnTips && BattleLogicHelper.MayAct)
            _preview.Update(drag);
        _preview.Follow(Phase, _drag);
        if (!CanOperationChessman)
            LeaveBoard();
        _zoom.Update();
        _shopPress.Update();
        if (_isWaitActionPress)
            HidePanelsForDrag();
        _overLimit.Update();
    }

    /// <summary>
    /// The phase for moving pieces is over: what is on the board leaves the hand, a piece of the bench or the shop stays in it.
    /// </summary>
    void LeaveBoard()
    {
        if (CurPresenterChessman.isInBoard)
            SetCurSelectChessman(default);
        if (SceneTemplatesArea.HasInstance)
            SceneTemplatesArea.Instance.SetNoSelectTipActive(false);
    }
}
