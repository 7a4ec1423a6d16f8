namespace Mirevo.Client.Battle;

/// <summary>What the screen tells of the match and the player being watched: round and time above, level and purse on the shelf.</summary>
[ResourceConfig("UI/Templates/Battle/Common/UIBattleInfoPanel")]
public partial class UIBattleInfoPanel : TemplateSingleton<UIBattleInfoPanel>, IEventHandler<PlayerDataUpdateEvent>,
    IEventHandler<PlayerSwitchEvent>, IEventHandler<PhaseChangeEvent>, IEventHandler<BattleResultEvent>, IEventHandler<UpgradeDataEvent>
{
    /// <summary>What floats above the pieces.</summary>
    public RectNode ChessmanContent;

    /// <summary>Where pieces are sold if the player wants that on the right.</summary>
    public Node Rect_RightSellPoint;

    /// <summary>Glows if the shop has what completes a piece with more stars.</summary>
    [Optional] public Node? Fx_StoreStarup;

    /// <summary>Pieces or cards have changed, and with them what can be combined.</summary>
    [NotAuthored] public bool IsChessmanInfoChange;

    static ChessPlayerBridge? Player => BattleLogicHelper.LockPlayer;

    /// <summary>Called once when the match begins.</summary>
    public void Install()
    {
        var game = MatchRules.Game;
        (Text_ReadCost.Content, Text_AddExp.Content) =
            (Utility.ToCachedString(game.buy_exp_cost), "+" + Utility.ToCachedString(game.buy_exp_get_exp));
        var events = BattleEventFilterMgr.Instance;
        AtDestroy(events.FilterPlayerDataUpdate.Begin(this, BattleEventFilterType.LockPlayer));
        AtDestroy(events.FilterPlayerSwitch.Begin(this, BattleEventFilterType.All));
        AtDestroy(events.FilterPhaseChange.Begin(this, BattleEventFilterType.All));
        AtDestroy(events.FilterBattleResult.Begin(this, BattleEventFilterType.All));
        AtDestroy(events.FilterUpgradeAttribute.Begin(this, BattleEventFilterType.LockPlayer));
        InstallTime();
        GiveUpTip.Install();
        InstallSocial();
        if (BattleLogicHelper.CreateInfo is { IsWatch: true })
            WatchButtons.Create(Rect_WatchButtons);
        ShowSides(true);
        InstallMelee();
        InstallPot();
        ShowExp(isPlaying: true);
        FreshLockPlayerInfo();
        SwitchBattleStateTip(false); // the first stage comes seconds later
    }

    /// <summary>The shop has opened.</summary>
    public void OnHeroSelectPanelOpen() => CloseRankGoldTips();

    public void OnProcess(ref PlayerSwitchEvent eventData)
    {
        if (eventData.IsLock)
            FreshLockPlayerInfo();
    }

    public void OnProcess(ref PlayerDataUpdateEvent eventData)
    {
        if (Player is not { } player || eventData.PlayerPresenter.index != player.ID)
            return;
        switch (eventData.DataType)
        {
            case PlayerDataUpdateEvent.Type.BattleCardChange: OnBattleChessmanChange(); break;
            case PlayerDataUpdateEvent.Type.Shop: FreshPot(); break;
            case PlayerDataUpdateEvent.Type.Level:
                OnLevelChange(player.playerCPPCore.current_level);
                if (player.battleAreaLogic is { SelfChessPlayer.Model: { } avatar } board)
                    board.ShowEffect(BattleConfig.Instance.PlayerLvlupRes, avatar);
                break;
            case PlayerDataUpdateEvent.Type.Exp: OnExpChange(player.playerCPPCore.current_exp); break;
            case PlayerDataUpdateEvent.Type.Gold: OnMoneyChange(player.playerCPPCore.current_gold); break;
            case PlayerDataUpdateEvent.Type.Identity: IsChessmanInfoChange = true; break;
            case PlayerDataUpdateEvent.Type.Online: FreshRights(); break;
            case PlayerDataUpdateEvent.Type.Trust: RefreshPlayerTrustChange(player.IsTrust, true); break;
            case PlayerDataUpdateEvent.Type.EquipDrop: AudioManager.PlayEffect("Sound/UI/equipdrop"); break;
            case PlayerDataUpdateEvent.Type.EquipPick: OnAreaEquipPick(player, eventData.Handle); break;
        }
    }

    public void OnProcess(ref PhaseChangeEvent eventData)
    {
        UIBattleMirevoPresenter.Instance.ForceHiddenOverLimitEffect = false;
        ShowWhatIsAwaited();
        if (eventData.Phase == ERoundPhase.RP_PREPARE_BATTLE)
            ClearTheTable();
        if (eventData.Phase is ERoundPhase.RP_BUILD_FORMATION or >= ERoundPhase.RP_BATTLE) // who returns may miss the battle
            ChessmanCountPoint.SetActive(eventData.Phase == ERoundPhase.RP_BUILD_FORMATION);
        ShowPot(eventData.Phase);
        if (Player is null)
            return;
        if (eventData.Phase is not (ERoundPhase.RP_BUILD_FORMATION or ERoundPhase.RP_WAITING_OTHER_PLAYER))
            UIBattleMirevoPresenter.Instance.ShowOverLimitChess();
        OnBattleChessmanChange();
        FreshHelp();
        UIChessmanInfoShowPresenter.Instance.FreshChessmanMountView();
    }

    /// <summary>Questions and recipes would lie over the fight.</summary>
    static void ClearTheTable()
    {
        if (UISecondaryPopupView.Instance is { IsOpen: true } question)
            question.OnClickCancelButton();
        if (UIEquipComposeTreePanel.Instance is { IsOpen: true } recipes)
            recipes.Close();
    }

    protected override void Initialize()
    {
        RegisterButtons();
        RegisterViews();
        RegisterTips();
        RegisterHelp();
        RegisterSocial();
        Button_FormationEnd.OnClick.Add(OnClickFormationEnd);
    }

    protected override void Uninitialize()
    {
        ReturnHeads();
        ReturnPot();
    }

    protected override void HookLateUpdate()
    {
        if (UIBattleMirevoMode.Instance is not { IsInitOver: true } || Player is null || BattleLogicHelper.Context.swigCPtr == 0)
            return;
        if (IsChessCountChange)
            FreshChessCount();
        FreshMoneyData(); // a new round tells its income
        FreshBattleTime();
        FreshFinishView();
        UpdateBtnFormationEndVisibleInfo();
        FreshBattleUnmannedControl();
        EndOfflineMatch();
        FreshWatchers();
        if (!IsChessmanInfoChange)
            return;
        IsChessmanInfoChange = false;
        CheckNewAssembleCard(Player);
        UIBattleMirevoPresenter.Instance.CheckSelectChessmanIsVaid();
        UIBattleHelper.CheckChessmanCanStarUpTip();
    }

    void FreshLockPlayerInfo()
    {
        if (Player is not { } player)
            return;
        FreshRound();
        FreshMatchPlayerName();
        FreshLevelData();
        OnExpChange(player.playerCPPCore.current_exp);
        (_currentGold, _lastMoney) = (-1, player.playerCPPCore.current_gold); // another purse
        FreshMoneyData();
        OnBattleChessmanChange();
        FreshRights();
    }

    /// <summary>A team mate's board is the player's, too, as long as the mate is offline.</summary>
    void FreshRights()
    {
        FreshHelp();
        ShowExp(isPlaying: !Player!.playerCPPCore.is_dead);
        Text_ReadBook.Content = Localization.GetText(BattleLogicHelper.MayAct ? "Battle_ReadBook" : "Battle_Title_ChessplayerLevel");
    }
}
