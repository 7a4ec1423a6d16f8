namespace Mirevo.Client.Battle;

/// <summary>
/// The player's hand: turns presses on the bench, the board and the shop into what is selected, and what is dropped into wishes for the
/// battle core. Nothing waits for an answer; pieces move when the core reports it.
/// </summary>
public partial class UIBattleMirevoPresenter : ComponentSingleton<UIBattleMirevoPresenter>
{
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

    /// <summary>Called after each purchase.</summary>
    public readonly Signal BuyCardEvent = new();

    /// <summary>Called after each move, with its kind.</summary>
    public readonly Signal<CommandMoveChessman.EMoveType> PlayerPresenterEvent = new();

    /// <summary>Bound to everything that holds a piece.</summary>
    [NotAuthored] public InputCallback CardPresenterCallBack = new();

    Ends _input;

    /// <summary>The phase in which pieces go where the player wants.</summary>
    public bool CanOperationChessman => IsOperationChessmanInBattle && Phase == ERoundPhase.RP_BUILD_FORMATION;

    /// <summary>The player is busy with a piece.</summary>
    public bool HasOperation => CurPresenterChessman.IsNotNull || BattleHeroTipElement.Instance is { IsOpen: true };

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
        RecycleOverLimitChess();
        LeaveZoom();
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

    protected override void HookLateUpdate()
    {
        if (Player is null)
            return;
        UpdateChessPlayerMove();
        MoveChess();
        FreshGlowsOnPhaseChange();
        if (!CanOperationChessman)
            LeaveBoard();
        MoveZoom();
        ExplainHeldCard();
        if (_isWaitActionPress)
            HidePanelsForDrag();
        FreshOverLimitEffect();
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
