/*
 * Runs the tip from opening to closing. Initialize registers the node with the switch-view
 * control, which later calls OnOpen with a CardShowView and OnClose at the end. In between,
 * HookUpdate first decides whether the tip must close, be opened anew for a risen piece or give
 * way to the fight, and only then refreshes numbers, skill, team buttons and sell area. IsOpen and
 * CardShowData tie these steps together: OnOpen sets them, OnClose clears them.
 */
namespace Mirevo.Client.Battle;

/// <summary>Explains the piece that the player looks at, as long as it exists. All its values are up to date in every frame.</summary>
[ResourceConfig("UI/Templates/Battle/Tips/Element/BattleHeroTipElement")]
public partial class BattleHeroTipElement : TemplateSingleton<BattleHeroTipElement>, IEventHandler<CharacterAttributeEvent>
{
    public RectNode Content;
    [Optional] public Animator? AnimContent;

    /// <summary>Where the sell area stands.</summary>
    public Node SellAreaPoint;

    /// <summary>Null while the tip is closed.</summary>
    [NotAuthored] public CardShowView? CardShowData;

    bool _isVailEntity, _hideHeroInfoWhenPrepareToBattle;

    public bool IsOpen { get; private set; }

    /// <summary>An item over the tip is meant for its piece.</summary>
    public bool IsEnterArea => IsOpen && InputListenerManager.Instance.IsOver(Content);

    static ERoundPhase Phase => BattleLogicHelper.Context.currentPhase;

    /// <summary>
    /// The id is read from the shown piece and not from the event, so an event about another piece
    /// only repeats the present skill.
    /// </summary>
    public void OnProcess(ref CharacterAttributeEvent eventData)
    {
        if (eventData.DataType == CharacterAttributeEvent.Type.SkillChange && CardShowData is { IsHero: true } shown)
            ChangeSkillInfo((uint)shown.GetSkillID()); // whose skill it is doesn't matter
    }

    protected override void Initialize()
    {
        Node.SetActive(false);
        AtEnd(UISwitchViewControl.Register(new SwitchViewData { Obj = Node, GroupId = BattleSwitchConfig.LeftTipArea, OpenCallback = OnOpen,
            CloseCallback = OnClose }));
        AtEnd(BattleEventFilterMgr.Instance.FilterCharacterAttribute.Begin(this, BattleEventFilterType.All));
        InputListenerManager.RegisterInputEvent(Button_AttributeAction.Node,
            new InputCallback { PressCallBack = OpenDesWindow, CancelCallBack = _ => CloseDesWindow() }, PriorityType.UI);
        _dragHandler = new(static (item, _) => item.CurState == EquipSource.State.InChessman);
        BindTeamButtons();
        RegisterSkill();
    }

    /// <summary>
    /// OnClose returns at once if the tip is already closed, so it can run here in either state.
    /// </summary>
    protected override void Uninitialize()
    {
        OnClose();
        _dragHandler.Dispose();
        DropPlaces();
    }

    protected override void HookUpdate()
    {
        // Also fails when CardShowData or LockPlayer is null. The code below relies on this:
        // FreshSellButton reads LockPlayer without a check of its own.
        if (CardShowData is not { ChessData.IsNotNull: true } shown || BattleLogicHelper.LockPlayer is not { playerCPPCore.is_dead: false })
        {
            UISwitchViewControl.Instance.CloseView(Node, true); // what has made room comes back
            return;
        }
        // The presenter gets new UIChessData for the same entity. The rest of the frame is skipped
        // because it would still draw the old card.
        if (HasRisen(shown.ChessData))
        {
            UIBattleMirevoPresenter.Instance.SetChessmanInfoActive(true, new UIChessData(shown.ChessData.sourceEntity));
            return;
        }
        // OnOpen sets _isVailEntity to true. Once IsStillShown has cleared it, this check is
        // skipped until the next opening.
        if (_isVailEntity && !IsStillShown(shown))
        {
            UIBattleMirevoPresenter.Instance.SetChessmanInfoActive(false, default);
            return;
        }
        // The state of the last frame is kept so that the numbers are drawn once more in the frame
        // after a fight, when they no longer come from the fighter.
        var wasFighting = _isFighting;
        _isFighting = shown.ChessData.CheckBattleCharacter(out _);
        if (_isChanged || wasFighting || _isFighting)
            FreshAttribute(shown);
        ShowSkill(shown);
        ShowResting(shown.ChessData);
        if (_isTeamMatch)
            FreshTeamButtons(shown);
        FreshSellButton(shown);
    }

    /// <summary>
    /// Without a valid piece the tip still counts as open; the next HookUpdate then asks the
    /// switch-view control to close it.
    /// </summary>
    void OnOpen(object? data)
    {
        // Closing first drops what belongs to the previous piece, such as its description window
        // and sell area.
        if (IsOpen)
            OnClose();
        IsOpen = true;
        CardShowData = data as CardShowView;
        Node.SetActive(true);
        AnimContent.DoReActive();
        (_isVailEntity, _hideHeroInfoWhenPrepareToBattle) = (true, Phase != ERoundPhase.RP_BATTLE);
        if (CardShowData is not { ChessData.IsNotNull: true } shown)
            return;
        (_isTeamMatch, _canAsk) = (BattleLogicHelper.CreateInfo!.Mode == BattleMode.MirevoTeam, CanAsk(shown));
        SetData(shown);
        FreshEquip();
        EquipRecommend.SetData(shown.ChessData);
        if (UIEquipComposeTreePanel.Instance is { IsOpen: true } recipes)
            recipes.OnShownPieceChange();
        // Comes last, after the calls that fill the content.
        Layout.Now(Content);
    }

    void OnClose()
    {
        if (!IsOpen)
            return;
        IsOpen = false;
        CardShowData = null;
        FX_Action?.SetActive(false);
        CloseDesWindow();
        Node.SetActive(false);
        if (UIEquipComposeTreePanel.HasInstance)
            UIEquipComposeTreePanel.Instance.SetComposeInChessmanButtonActive(false);
        if (UIBattleSellArea.HasInstance)
            UIBattleSellArea.Instance.SetSellAreaActive(false, default);
    }

    /// <summary>It has more stars than when it was explained.</summary>
    static bool HasRisen(UIChessData piece) =>
        !piece.isTempChess && BattleChessCardResManager.Instance.GetResById(piece.CharacterData.id) is { } card && card != piece.Res;

    /// <summary>What is explained while building makes room for the fight.</summary>
    bool IsStillShown(CardShowView shown)
    {
        var piece = shown.ChessData;
        var phase = Phase;
        // Pieces that aren't heroes are explained in these two phases only.
        if (!shown.IsHero && phase is not (ERoundPhase.RP_BUILD_FORMATION or ERoundPhase.RP_BATTLE))
            return false;
        // Pieces that aren't heroes count as standing on the board, so only a hero off the board
        // is kept without a look at its model.
        var isOnBoard = !shown.IsHero || piece.isInBoard;
        if (phase == ERoundPhase.RP_BUILD_FORMATION || !isOnBoard)
            return true;
        // The flag is true if the tip was opened outside RP_BATTLE. A hero on the board that was
        // opened while building is therefore hidden when the battle begins, while one opened
        // during the battle stays.
        if (shown.IsHero && phase == ERoundPhase.RP_BATTLE && _hideHeroInfoWhenPrepareToBattle)
        {
            DebugLogger.Log("Hide Battle Hero Tip Elements");
            return false;
        }
        if (piece.IsVailModel)
            return true;
        // From here on the model is no longer valid. A hero in battle keeps its tip and loses only
        // the selection effect; as the flag is now false, this happens once per opening.
        _isVailEntity = false;
        if (phase != ERoundPhase.RP_BATTLE || !shown.IsHero)
            return false;
        UIBattleMirevoPresenter.Instance.SetSelectBattleCardEffect(false, null, false);
        return true;
    }

    static void FreshSellButton(CardShowView shown)
    {
        if (!UIBattleSellArea.HasInstance)
            return;
        var piece = shown.ChessData;
        // The piece has to belong to LockPlayer. One on the board also needs CanOperationChessman,
        // while one off the board can be sold without it.
        var canSell = shown.IsHero && !piece.isInShop && !piece.isForecast && !piece.isInShareSlot && !piece.isShareTarget
            && piece.playerIndex == BattleLogicHelper.LockPlayer!.ID
            && (!piece.isInBoard || UIBattleMirevoPresenter.Instance.CanOperationChessman);
        UIBattleSellArea.Instance.SetSellAreaActive(canSell, canSell ? piece : default);
    }
}
