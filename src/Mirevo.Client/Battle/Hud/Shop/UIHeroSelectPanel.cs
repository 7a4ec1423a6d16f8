namespace Mirevo.Client.Battle;

/// <summary>The shop of the player being watched: the cards on the shelf, and what deals them anew or keeps them.</summary>
[ResourceConfig("UI/Templates/Battle/Common/UIHeroSelectPanel")]
public partial class UIHeroSelectPanel : TemplateSingleton<UIHeroSelectPanel>, IEventHandler<PlayerSwitchEvent>,
    IEventHandler<PlayerDataUpdateEvent>, IEventHandler<PhaseChangeEvent>, IEventHandler<PlayerUseConsumablesEvent>
{
    /// <summary>No match deals more, whatever its mode says.</summary>
    const int MostCards = 5;

    /// <summary>Everything of the shop, hidden while a piece is dragged.</summary>
    public Node ViewPanel;
    [Optional] public Animator? ViewAnim;
    public RectNode Content;

    /// <summary>Stands there in place of cards that only their player may see.</summary>
    public Text Secret;

    /// <summary>Odds and tabs, above the cards.</summary>
    public Node Rim;

    /// <summary>Lets the tutorial keep presses from the cards. A press on it closes the shop.</summary>
    public Node Rect_GuideMask;

    /// <summary>Where cards are explained.</summary>
    public Node Rect_ChessmanTipPoint;

    /// <summary>By place in the shop.</summary>
    public readonly List<UIBattleHeroCardElement> HeroSelectList = [];

    /// <summary>Switched by the tutorial.</summary>
    [NotAuthored] public bool IsForbiddenClosePanel, IsForbiddenLockButton, IsForbiddenFreshButton, IsActiveAutoOpenStore = true;

    /// <summary>The press began outside the shop, which closes it.</summary>
    [NotAuthored] public bool IsClickClose;

    public bool IsOpen { get; private set; }

    /// <summary>The player hasn't seen the present cards yet.</summary>
    public bool IsExitNewCardInfo { get; private set; }

    static ChessPlayerBridge? Player => BattleLogicHelper.LockPlayer;

    /// <summary>Why the player sees no cards of the one who is watched. Team mates show each other theirs.</summary>
    public static string? SecretReason => Player is { } player
        && (BattleLogicHelper.CreateInfo is { IsWatch: true } || BattleLogicHelper.HostPlayer?.CampId != player.CampId)
        ? Localization.GetText("BattleShop_Secret", player.Data.UserName) : null;

    /// <summary>Called once when the match begins.</summary>
    public void Install()
    {
        for (var slots = Math.Min(MostCards, BattleLogicHelper.ModeCfg.Common.Player.ShopContentNums); HeroSelectList.Count < slots;)
        {
            var card = UIBattleHelper.CreatHeroCard()!;
            card.Node.Name = Utility.ToCachedString(HeroSelectList.Count);
            card.Node.ResetTransfrom(Content);
            card.Pos = HeroSelectList.Count;
            HeroSelectList.Add(card);
        }
        var events = BattleEventFilterMgr.Instance;
        AtDestroy(events.FilterPlayerSwitch.Begin(this, BattleEventFilterType.LockPlayer));
        AtDestroy(events.FilterPlayerDataUpdate.Begin(this, BattleEventFilterType.LockPlayer));
        AtDestroy(events.FilterPhaseChange.Begin(this, BattleEventFilterType.All));
        AtDestroy(events.FilterPlayerUseConsumable.Begin(this, BattleEventFilterType.LockPlayer));
        InstallFobbles();
        BtnOrangeCard.Node.SetActive(MatchRules.Game.orange_cards.Count > 0);
        SetRecommendEnable(GameSettings.Instance.RecommendClickOn);
        FreshPlayer();
    }

    public void OnProcess(ref PlayerSwitchEvent eventData)
    {
        if (eventData.IsLock)
            FreshPlayer();
    }

    public void OnProcess(ref PlayerDataUpdateEvent eventData)
    {
        if (Player is not { } player || eventData.PlayerPresenter.index != player.ID)
            return;
        switch (eventData.DataType)
        {
            case PlayerDataUpdateEvent.Type.Shop:
                FreshCardByFreshEvent();
                FreshStatus();
                break;
            case PlayerDataUpdateEvent.Type.Sell:
                FreshStatus();
                break;
            case PlayerDataUpdateEvent.Type.Identity when IsOpen:
                foreach (var card in HeroSelectList)
                    card.ChessmanTotemElement?.OnlyRefreshWhenOpen();
                FreshLineUps();
                break;
            case PlayerDataUpdateEvent.Type.Level:
                ShowOdds(false);
                break;
            case PlayerDataUpdateEvent.Type.EquipChange or PlayerDataUpdateEvent.Type.Gold:
                FreshButtons();
                break;
        }
    }

    public void OnProcess(ref PhaseChangeEvent eventData)
    {
        if (eventData.Phase == ERoundPhase.RP_BUILD_FORMATION)
            BeginBuilding();
        else if (eventData.Phase == ERoundPhase.RP_PREPARE_BATTLE)
            IsExitNewCardInfo = false; // from now on the player watches, and opens the shop himself
    }

    /// <summary>Some items deal new cards. Those of others don't matter.</summary>
    public void OnProcess(ref PlayerUseConsumablesEvent eventData)
    {
        if (BattleLogicHelper.MayAct && eventData.EquipId is LowRefreshHeroConsumablesID or AdvanceRefreshHeroConsumablesID)
            BeginBuilding();
    }

    /// <summary>The shop has changed: a card was taken, or all are new.</summary>
    public void FreshCardByFreshEvent()
    {
        if (Player is not { } player)
            return;
        var isNewDeal = player.GetShopCount() == player.playerCPPCore.shop_contents.Count;
        if (isNewDeal && UIBattleMirevoPresenter.Instance is { CurPresenterChessman.isInShop: true } hand)
            hand.CancelPresenter();
        FreshCards();
        if (!isNewDeal)
            return;
        if (BattleHeroTipShopElement.HasInstance)
            BattleHeroTipShopElement.Instance.CloseView(); // explains a card that is gone
        Deal();
    }

    /// <summary>Hides the shop without closing it.</summary>
    public void SetViewActive(bool value)
    {
        IsClickClose = false;
        ViewPanel.SetActive(value);
        if (SceneTemplatesArea.Instance?.Anim_SceneMask is { } mask)
            mask.Node.LocalScale = value ? Vector3.One : Vector3.Zero;
    }

    protected override void Initialize()
    {
        RegisterButtons();
        InitOdds();
        InitItemButtons();
        InitFobbles();
        InitTabs();
        When(GameSettings.Instance.RecommendOnChangeCallback, SetRecommendEnable);
        When(Advice.UpdateRecommendSet, OnRecommendSet);
        AtEnd(UISwitchViewControl.Register(new SwitchViewData { Obj = Node, IsFullScreen = true, GroupId = BattleSwitchConfig.CenterArea,
            OpenCallback = OnOpen, CloseCallback = OnClose }));
        When(InputListenerManager.Instance.TouchDownEvents, OnTouchDown);
        When(InputListenerManager.Instance.TouchUpEvents, OnTouchUp);
        Content.SetActive(false);
        Rim.SetActive(false);
    }

    protected override void Uninitialize()
    {
        foreach (var card in HeroSelectList)
        {
            card.ClearView();
            SceneObjectPoolMgr.Recycle(card.Node);
        }
        HeroSelectList.Clear();
    }

    protected override void HookUpdate()
    {
        if (Player is { } player)
            FreshLock(player.playerCPPCore.current_shop_lock);
    }

    /// <summary>Another player is being watched, or the same one after a visit.</summary>
    void FreshPlayer()
    {
        if (Player is not { playerCPPCore.is_dead: false })
            return;
        FreshCards();
        ShowOdds(false);
        FreshStatus();
        if (BattleLogicHelper.MayAct && IsExitNewCardInfo && !UIBattleHelper.IsBusy
            && UIRoundSelectEquipPanel.Instance is not { IsOpen: true })
            Open();
    }

    /// <summary>What the player has bought or sold changes how new cards are paid for, and which line-ups are near.</summary>
    void FreshStatus()
    {
        FreshButtons();
        TryRefreshRecommend();
        FreshLineUps();
    }

    void FreshCards()
    {
        var secret = Player!.GetShopCount() == 0 ? SecretReason : null;
        Secret.Node.SetActive(secret != null);
        Secret.Content = secret ?? "";
        for (var i = 0; i < HeroSelectList.Count; i++)
            HeroSelectList[i].FreshView(i < Player!.playerCPPCore.shop_contents.Count ? Player.GetShopCardByPos(i) : default);
        if (UIBattleInfoPanel.HasInstance)
            UIBattleInfoPanel.Instance.IsChessmanInfoChange = true;
    }

    void Deal()
    {
        for (var i = 0; i < HeroSelectList.Count; i++)
        {
            if (HeroSelectList[i].Data.IsNull)
                continue;
            HeroSelectList[i].PlayUIAppearEffect();
            HeroSelectList[i].PlayModelAppearEffect();
        }
    }
}
