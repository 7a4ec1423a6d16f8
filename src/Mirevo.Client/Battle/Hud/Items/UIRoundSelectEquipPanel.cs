namespace Mirevo.Client.Battle;

/// <summary>Gifts of which the player takes one. Opens by itself; gifts of several rounds can wait side by side.</summary>
[ResourceConfig("UI/Templates/Battle/Common/UIRoundSelectEquipPanel")]
public class UIRoundSelectEquipPanel : TemplateSingleton<UIRoundSelectEquipPanel>, IEventHandler<PlayerDataUpdateEvent>,
    IEventHandler<PlayerSwitchEvent>, IEventHandler<PhaseChangeEvent>
{
    /// <summary>
    /// The gifts of another round come in the place of those that were there: a double click must not take one of them, too.
    /// </summary>
    const float TakePause = .5f;

    public Node Window;
    [Optional] public Animator? Anim_Content;
    public Text Text_RoundTip;
    public Button Button_Close;
    public Node Horizon_EquipContent, Horizon_Content;

    /// <summary>Patterns.</summary>
    public UIRoundSelectButton RoundButton;
    public UIEquipSelectElement Gift;

    readonly List<UIRoundSelectButton> _roundSelectButtons = [];
    readonly List<UIEquipSelectElement> _equipSelects = [];
    readonly OwnedItems _owned = new();

    /// <summary>The shop made room for the gifts, before the player could look at its cards.</summary>
    bool _isShopWaiting;

    /// <summary>There are new gifts, but the player is busy.</summary>
    bool _isWaiting;

    /// <summary>A fight or a visit has begun before the player chose.</summary>
    bool _isInterrupted;

    /// <summary>The latest round whose gifts the player has seen.</summary>
    uint _seenRound;

    double _takenAt = double.NegativeInfinity;

    public bool IsOpen { get; private set; }

    /// <summary>The round whose gifts are shown; 0 for the latest.</summary>
    public int CurSelectRound { get; private set; }

    static ChessPlayerBridge? Player => BattleLogicHelper.LockPlayer;

    public void OnProcess(ref PlayerDataUpdateEvent eventData)
    {
        if (Player is not { } player || eventData.PlayerPresenter.index != player.ID)
            return;
        if (eventData.DataType == PlayerDataUpdateEvent.Type.EquipSelectFresh)
        {
            player.CacheData.CurSelectRound = CurSelectRound = BattleLogicHelper.Context.currentRound;
            OnAutoOpen();
        }
        else if (eventData.DataType == PlayerDataUpdateEvent.Type.EquipChange)
            FreshView();
    }

    public void OnProcess(ref PlayerSwitchEvent eventData)
    {
        if (!eventData.IsLock)
            return;
        if (BattleLogicHelper.MayAct)
            Resume();
        else
            Interrupt();
    }

    /// <summary>Nobody wants to choose while pieces fight.</summary>
    public void OnProcess(ref PhaseChangeEvent eventData)
    {
        if (eventData.Phase == ERoundPhase.RP_PREPARE_BATTLE)
            Interrupt();
        else if (eventData.Phase == ERoundPhase.RP_BUILD_FORMATION)
            Resume();
    }

    /// <summary>Shows new gifts at once.</summary>
    public void OnAutoOpen()
    {
        _isWaiting = !IsOpen && UIBattleHelper.IsBusy;
        if (IsOpen)
            FreshView();
        else if (!_isWaiting && BattleLogicHelper.MayPlay && Player!.GetActiveEquipRounds().Count > 0)
            Open();
    }

    /// <summary>The gifts make room, and come back afterwards.</summary>
    public void Interrupt()
    {
        if (!IsOpen)
            return;
        _isInterrupted = true;
        Close();
    }

    /// <summary>For the button that is there as long as there are gifts.</summary>
    public void Toggle()
    {
        if (IsOpen)
            Leave();
        else
            Open();
    }

    public void FreshView()
    {
        if (!IsOpen || Player is not { } player)
            return;
        var rounds = player.GetActiveEquipRounds();
        if (rounds.Count == 0)
        {
            Leave();
            return;
        }
        var shown = rounds.FindIndex(offer => offer.round == CurSelectRound);
        var gifts = rounds[shown < 0 ? ^1 : shown];
        _seenRound = Math.Max(_seenRound, rounds[^1].round);
        CurSelectRound = (int)gifts.round;
        Text_RoundTip.Content = Localization.GetText("UIBattle_Info_25", [CurSelectRound]);
        Horizon_Content.SetActive(rounds.Count > 1);
        _roundSelectButtons.ShowFor(rounds, RoundButton, Horizon_Content,
            (button, offer) => button.FreshView((int)offer.round, offer.round == CurSelectRound));
        ShowGifts(gifts);
    }

    public void OnClickRoundButton(int round)
    {
        CurSelectRound = round;
        Player?.CacheData.CurSelectRound = round;
        FreshView();
    }

    /// <summary>Takes a gift. The match answers with the item, and this closes.</summary>
    public void OnSelectEquip(UIEquipSelectElement gift)
    {
        if (!UIBattleHelper.CheckMayAct())
            return;
        if (BattleLogicHelper.LockController is not { swigCPtr: not 0 } controller)
            return;
        if (Time.UnscaledNow - _takenAt < TakePause)
            return;
        _takenAt = Time.UnscaledNow;
        controller.req_PickNpickN(CurSelectRound, (uint)gift.Index);
        ItemFlight.Play(gift.Data.Id, gift.Image_EquipIcon.Node.Position);
        AudioManager.PlayEffect("Sound/UI/equipget");
    }

    /// <summary>What can be made of a gift.</summary>
    public uint[] GetComposeEquipIDs(int index) => Find(index)?.Data.Res.DestEquipments ?? [];

    /// <summary>Recipes open beside a gift, in the place of the others.</summary>
    public void OnComposeTreeOpen(int index)
    {
        foreach (var gift in _equipSelects)
            gift.SetVisible(gift.Index == index);
    }

    public void OnComposeTreeClose()
    {
        foreach (var gift in _equipSelects)
        {
            gift.SetVisible(true);
            gift.UpdateSelectStateByID(0);
        }
    }

    /// <summary>The recipes show something else that can be made of the gift.</summary>
    public void OnComposeTreeTurnPage(int index, uint item) => Find(index)?.UpdateSelectStateByID(item);

    /// <summary>Whether the gift would be the last missing part of an item.</summary>
    public bool CheckEquipCanCompose(uint id, uint gift) => _owned.Completes(new EquipmentRes(id), gift);

    protected override void Initialize()
    {
        Window.SetActive(false);
        AtEnd(UISwitchViewControl.Register(new() { Obj = Node, IsFullScreen = true, GroupId = BattleSwitchConfig.CenterArea,
            OpenCallback = _ => OnOpen(), CloseCallback = OnClose }));
        Button_Close.OnClick.Add(Leave);
        When(InputListenerManager.Instance.TouchUpEvents, OnTouchUp);
        AtEnd(BattleEventFilterMgr.Instance.FilterPlayerDataUpdate.Begin(this, BattleEventFilterType.LockPlayer));
        AtEnd(BattleEventFilterMgr.Instance.FilterPlayerSwitch.Begin(this, BattleEventFilterType.All));
        AtEnd(BattleEventFilterMgr.Instance.FilterPhaseChange.Begin(this, BattleEventFilterType.All));
    }

    UIEquipSelectElement? Find(int index) => _equipSelects.Find(gift => gift.Node.ActiveSelf && gift.Index == index);

    /// <summary>Shows gifts that had to make room, and those that came while another board was watched.</summary>
    void Resume()
    {
        if (!BattleLogicHelper.MayPlay || BattleLogicHelper.Context.currentPhase != ERoundPhase.RP_BUILD_FORMATION
            || !_isInterrupted && !Player!.GetActiveEquipRounds().Exists(offer => offer.round > _seenRound))
            return;
        _isInterrupted = false;
        OnAutoOpen();
    }

    void Open()
    {
        _isShopWaiting = UIHeroSelectPanel.Instance is { IsOpen: true };
        UISwitchViewControl.Instance.OpenView(Node);
    }

    void OnTouchUp()
    {
        if (_isWaiting)
            OnAutoOpen();
    }

    void Close() => UISwitchViewControl.Instance.CloseView(Node, true);

    /// <summary>The shop, which also closes this, comes next if its cards are new.</summary>
    void Leave()
    {
        var shop = UIHeroSelectPanel.Instance;
        if (BattleLogicHelper.MayAct && (_isShopWaiting || shop.IsExitNewCardInfo))
            shop.Open();
        else
            Close();
        _isShopWaiting = false;
    }

    void OnOpen()
    {
        if (Player is { } player)
            CurSelectRound = player.CacheData.CurSelectRound;
        (IsOpen, _isInterrupted) = (true, false);
        Window.SetActive(true);
        Anim_Content.DoReActive();
        UIBattleMirevoMode.Instance.SetGameMaskActive(true, true);
        VoiceManager.Instance?.EnableUINvoice(false);
        UIBattleInfoPanel.Instance.ShowSides(false);
        UIBattleEquipPanel.Instance?.ShowNews();
        InputListenerManager.Instance.StopExplaining();
        AudioManager.PlayEffect("Sound/UI/cheeseshopopen");
        FreshView();
    }

    void OnClose()
    {
        if (!IsOpen)
            return;
        if (UIEquipComposeTreePanel.Instance is { IsOpen: true } recipes)
            recipes.Close();
        IsOpen = false;
        Window.SetActive(false);
        UIBattleMirevoMode.Instance.SetGameMaskActive(false, true);
        VoiceManager.Instance?.EnableUINvoice(true);
        UIBattleInfoPanel.Instance.ShowSides(true);
        UIBattleEquipPanel.Instance?.ShowNews();
        AudioManager.PlayEffect("Sound/UI/cheeseshopopen");
    }

    void ShowGifts(EquipNPickNStruct gifts)
    {
        _owned.Read();
        int[] offered = [.. Enumerable.Range(0, gifts.targets.Count).Where(place => !gifts.force_pick || place == gifts.force_pick_idx)];
        _equipSelects.ShowFor(offered, Gift, Horizon_EquipContent, (gift, place) => gift.SetData(place, gifts.targets[place]));
        Layout.Now((RectNode)Window);
        foreach (var gift in _equipSelects.Take(offered.Length))
            gift.FreshView();
    }
}
