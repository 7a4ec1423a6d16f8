namespace Mirevo.Client.Battle;

/// <summary>
/// What the screen tells of the match and the player being watched: round and time above, level and purse on the shelf. Each of its helpers
/// shows one thing; others reach them through the members below.
/// </summary>
[ResourceConfig("UI/Templates/Battle/Common/UIBattleInfoPanel")]
public partial class UIBattleInfoPanel : TemplateSingleton<UIBattleInfoPanel>, IEventHandler<PlayerDataUpdateEvent>,
    IEventHandler<PlayerSwitchEvent>, IEventHandler<PhaseChangeEvent>, IEventHandler<BattleResultEvent>, IEventHandler<UpgradeDataEvent>
{
    /// <summary>Pieces or cards have changed, and with them what can be combined.</summary>
    [NotAuthored] public bool IsChessmanInfoChange;

    /// <summary>The piece that has just risen; empty when its stars have been shown.</summary>
    [NotAuthored] public UIChessData CurAssemblyChessman;

    /// <summary>Called with the player whose experience is shown.</summary>
    public readonly Signal<ChessPlayerBridge> ReadBookCallback = new();

    /// <summary>Called when the player closes the shop with its button.</summary>
    public readonly Signal ClickCloseStoreEvent = new();

    internal readonly MatchMusic Music = new();
    readonly RoundClock _clock;
    readonly Opponents _opponents;
    readonly FightResults _results;
    readonly RisenPieces _risen;
    readonly ReadyButton _ready;
    readonly ExperienceBar _experience;
    readonly Purse _purse;
    readonly PieceCount _pieces;
    readonly PotView _pot;
    readonly TrustButtons _trust;
    readonly ArrangeButtons _arrange;
    readonly OutView _out;
    readonly SocialButtons _social;
    readonly WatcherCount _watchers;
    readonly LonelyMatch _lonely = new();

    public UIBattleInfoPanel()
    {
        _purse = new(this);
        _clock = new(this, _purse, Music);
        _opponents = new(this);
        _results = new(this);
        _risen = new(this);
        _ready = new(this);
        _experience = new(this);
        _pieces = new(this);
        _pot = new(this);
        _trust = new(this);
        _arrange = new(this);
        _out = new(this, _experience);
        _social = new(this);
        _watchers = new(this);
    }

    public enum ShowState { None, WaitOther, ReadyInit, Ready, FightInit, Fight, Finish }

    /// <summary>Whole seconds.</summary>
    public int CurPhaseLeftTime => Math.Max(0, (int)BattleLogicHelper.Context.round_remain_time);

    /// <summary>Where the gold of this round comes from.</summary>
    public int BaseGoldValue => _purse.Income.Base;
    public int InterestGoldValue => _purse.Income.Interest;
    public int winGoldValue => _purse.Income.Win;
    public int WinsGoldValue => _purse.Income.Wins;
    public int LosesGoldValue => _purse.Income.Losses;

    /// <summary>The number of pieces is to be counted again.</summary>
    public bool IsChessCountChange => _pieces.IsChanged;

    /// <summary>Something has risen in this match.</summary>
    public bool IsExitAssemblyRecord => _risen.HasAny;

    /// <summary>What each place would win. Only in matches for money.</summary>
    public UIRankGoldTip? tipscs => _pot.Places;

    static ChessPlayerBridge? Player => BattleLogicHelper.LockPlayer;

    /// <summary>Null before there is an opponent, and against creeps.</summary>
    public static ChessPlayerBridge? GetCurEnemeyPlayer() => BattleLogicHelper.GetPlayer((uint)Player!.playerCPPCore.current_enemy);

    /// <summary>The places where pieces are sold or items are given have opened or closed.</summary>
    public void OnDropAreaChange() => _social.ShowVoices();

    /// <summary>Called once when the match begins.</summary>
    public void Install()
    {
        var events = BattleEventFilterMgr.Instance;
        AtDestroy(events.FilterPlayerDataUpdate.Begin(this, BattleEventFilterType.LockPlayer));
        AtDestroy(events.FilterPlayerSwitch.Begin(this, BattleEventFilterType.All));
        AtDestroy(events.FilterPhaseChange.Begin(this, BattleEventFilterType.All));
        AtDestroy(events.FilterBattleResult.Begin(this, BattleEventFilterType.All));
        AtDestroy(events.FilterUpgradeAttribute.Begin(this, BattleEventFilterType.LockPlayer));
        _clock.Begin();
        GiveUpTip.Install();
        _social.Begin();
        if (BattleLogicHelper.CreateInfo is { IsWatch: true })
            WatchButtons.Create(Rect_WatchButtons);
        ShowSides(true);
        InstallMelee();
        _pot.Begin();
        _experience.Begin();
        FreshLockPlayerInfo();
        _clock.ShowStage(isFight: false); // the first stage comes seconds later
    }

    /// <summary>The shop has opened.</summary>
    public void OnHeroSelectPanelOpen() => _pot.Close();

    public void SetStoreTipsLockTipActive(bool isLocked) => ImageSwitch_Lock.SetImage(isLocked ? 1 : 0);

    /// <summary>Somebody has lost the connection.</summary>
    public void OnPlayerOffline() => _lonely.HasLostSomebody = true;

    public void OnFreshObservePlayerCount(uint observeCount) => _watchers.Show(observeCount);

    public void OnHostPlayerLevelChange(int level) => AudioManager.PlayEffect("Sound/UI/levelup");

    public void OnChessCountChange() => _pieces.IsChanged = true;

    public void FreshMoneyData() => _purse.Show();

    public void FreshMatchPlayerName() => _opponents.Show(_clock.IsOpponentKnown);

    public void OpenRankGoldTips() => _pot.Open();

    public void CloseRankGoldTips() => _pot.Close();

    public void SetTrustActive(bool isActive) => TrustButtons.Ask(isActive);

    public void RefreshPlayerTrustChange(bool isActive, bool showTips) => _trust.Show(isActive, showTips);

    public void UpdateAutoBattleBtnsInfo() => _arrange.Show();

    public void CheckNewAssembleCard(ChessPlayerBridge player) => _risen.ShowStars(player);

    public void OnProcess(ref BattleResultEvent eventData) => _results.Tell(eventData);

    public void OnProcess(ref UpgradeDataEvent eventData) => _risen.Show(eventData);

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
            case PlayerDataUpdateEvent.Type.BattleCardChange: OnPiecesChange(); break;
            case PlayerDataUpdateEvent.Type.Shop: _pot.Count(); break;
            case PlayerDataUpdateEvent.Type.Level:
                OnHostPlayerLevelChange(player.playerCPPCore.current_level);
                OnChessCountChange();
                _experience.ShowLevel();
                if (player.battleAreaLogic is { SelfChessPlayer.Model: { } avatar } board)
                    board.ShowEffect(BattleConfig.Instance.PlayerLvlupRes, avatar);
                break;
            case PlayerDataUpdateEvent.Type.Exp: _experience.ShowLevel(); break;
            case PlayerDataUpdateEvent.Type.Gold: _purse.OnChange(player.playerCPPCore.current_gold); break;
            case PlayerDataUpdateEvent.Type.Identity: IsChessmanInfoChange = true; break;
            case PlayerDataUpdateEvent.Type.Online: FreshRights(); break;
            case PlayerDataUpdateEvent.Type.Trust: RefreshPlayerTrustChange(player.IsTrust, true); break;
            case PlayerDataUpdateEvent.Type.EquipDrop: AudioManager.PlayEffect("Sound/UI/equipdrop"); break;
            case PlayerDataUpdateEvent.Type.EquipPick: ItemFlight.PlayPickUp(player, eventData.Handle); break;
        }
    }

    public void OnProcess(ref PhaseChangeEvent eventData)
    {
        UIBattleMirevoPresenter.Instance.ForceHiddenOverLimitEffect = false;
        _results.ShowWhatIsAwaited();
        if (eventData.Phase == ERoundPhase.RP_PREPARE_BATTLE)
            ClearTheTable();
        if (eventData.Phase is ERoundPhase.RP_BUILD_FORMATION or >= ERoundPhase.RP_BATTLE) // who returns may miss the battle
            ChessmanCountPoint.SetActive(eventData.Phase == ERoundPhase.RP_BUILD_FORMATION);
        _pot.Show(eventData.Phase);
        if (Player is null)
            return;
        if (eventData.Phase is not (ERoundPhase.RP_BUILD_FORMATION or ERoundPhase.RP_WAITING_OTHER_PLAYER))
            UIBattleMirevoPresenter.Instance.ShowOverLimitChess();
        OnPiecesChange();
        FreshHelp();
        UIChessmanInfoShowPresenter.Instance.FreshChessmanMountView();
    }

    /// <summary>Gifts are chosen in peace.</summary>
    /// <param name="isShown">Shows what the match has: only those on a server have somebody to talk to.</param>
    public void ShowSides(bool isShown)
    {
        if (BattleLogicHelper.CreateInfo is not { } match)
            return; // it ends
        Rect_ChatArrPoint.SetActive(isShown && !match.IsOfflineModel);
        Rect_WatchButtons.SetActive(isShown && match.IsWatch);
        ChessmanCountControlPoint.SetActive(isShown && !FobblesHelper.FobblesModeEnable);
    }

    /// <summary>What the computer can do for the player.</summary>
    internal void FreshHelp()
    {
        _trust.Show(Player!.IsTrust, isNew: false);
        _arrange.Show();
    }

    protected override void Initialize()
    {
        HudButtons.Register(this);
        _experience.Register();
        _out.Register();
        new HeldTips(this).Register();
        _trust.Register();
        _arrange.Register();
        When(GameSettings.Instance.AutoBattleEquipChangeCallback, _arrange.Show);
        When(GameSettings.Instance.AutoBattlePositionChangeCallback, _arrange.Show);
        _social.Register();
        When(ChatMgr.Instance.RefreshRedPoint, _ => _social.ShowNews());
        When(FriendsDataMgr.Instance.OnFriendDataChange, FriendsDataMgr.Instance.SetCompetitor);
        Button_FormationEnd.OnClick.Add(_ready.OnClick);
    }

    protected override void Uninitialize()
    {
        _opponents.End();
        _pot.End();
    }

    protected override void HookLateUpdate()
    {
        if (UIBattleMirevoMode.Instance is not { IsInitOver: true } || Player is null || BattleLogicHelper.Context.swigCPtr == 0)
            return;
        _pieces.Update();
        _purse.Show(); // a new round tells its income
        _clock.Update();
        _out.Update();
        _ready.Update();
        _lonely.Update();
        _watchers.Update();
        if (!IsChessmanInfoChange)
            return;
        IsChessmanInfoChange = false;
        _risen.ShowStars(Player);
        UIBattleMirevoPresenter.Instance.CheckSelectChessmanIsVaid();
        UIBattleHelper.CheckChessmanCanStarUpTip();
    }

    /// <summary>Questions and recipes would lie over the fight.</summary>
    static void ClearTheTable()
    {
        if (UISecondaryPopupView.Instance is { IsOpen: true } question)
            question.OnClickCancelButton();
        if (UIEquipComposeTreePanel.Instance is { IsOpen: true } recipes)
            recipes.Close();
    }

    /// <summary>The rules of players' maps tell those of the melee, too.</summary>
    void InstallMelee()
    {
        var match = BattleLogicHelper.CreateInfo!;
        Button_MeleeRuleAction.Node.SetActive(match is { IsMeleeModel: true, Workshop: null });
        if (!match.IsMeleeModel)
            return;
        MeleeButtonImage.SetSpriteDynamic($"MeleeIcon_{match.MeleeRule}");
        MeleeRuleWindow.Install();
    }

    void FreshLockPlayerInfo()
    {
        if (Player is null)
            return;
        _clock.ShowRound();
        FreshMatchPlayerName();
        _experience.ShowLevel();
        _purse.Change();
        OnPiecesChange();
        FreshRights();
    }

    /// <summary>A team mate's board is the player's, too, as long as the mate is offline.</summary>
    void FreshRights()
    {
        FreshHelp();
        _experience.Show(isPlaying: !Player!.playerCPPCore.is_dead);
        Text_ReadBook.Content = Localization.GetText(BattleLogicHelper.MayAct ? "Battle_ReadBook" : "Battle_Title_ChessplayerLevel");
    }

    void OnPiecesChange() => _pieces.IsChanged = IsChessmanInfoChange = true;
}
