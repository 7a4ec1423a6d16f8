/*
 * Creates the bench cards and keeps their owner and pieces in step with the watched player.
 * Initialize makes the cards, and Install subscribes to the events and asks for the first look.
 * Events merely set _lockPlayerFresh; LateFrame uses it to read the bench once, however many
 * events came in that frame. Derived panels can add rows through the virtual methods and the
 * static helpers.
 */
namespace Mirevo.Client.Battle;

/// <summary>The places on the bench of the player being watched. Events only ask for a new look; it comes late in the frame.</summary>
[ResourceConfig("UI/Templates/Battle/Common/UIChessmanPresenterPanel")]
public class UIChessmanPresenterPanel : TemplateSingleton<UIChessmanPresenterPanel>, IEventHandler<PlayerSwitchEvent>,
    IEventHandler<PlayerDataUpdateEvent>
{
    /// <summary>By place.</summary>
    public readonly List<HeroCardElement> HandCards = [];

    /// <summary>Called when it is known which pieces can be combined.</summary>
    public readonly Signal CanStarUpEvent = new();

    /// <summary>
    /// Stays set while no player is watched, so the request is met as soon as there is one.
    /// </summary>
    bool _lockPlayerFresh;

    /// <summary>Places whose pieces show above them what they are.</summary>
    public virtual IEnumerable<HeroCardElement> SignedCards => HandCards;

    public virtual void Install()
    {
        AtDestroy(BattleEventFilterMgr.Instance.FilterPlayerSwitch.Begin(this, BattleEventFilterType.All));
        AtDestroy(BattleEventFilterMgr.Instance.FilterPlayerDataUpdate.Begin(this, BattleEventFilterType.All));
        // Sets owner and first look without waiting for a switch event. The cards must exist by
        // now, or they get no owner.
        RefreshLockInfo();
    }

    /// <summary>Null if the piece is not on the bench.</summary>
    public virtual HeroCardElement? GetCardElement(UIChessData piece) => Find(HandCards, piece);

    public void SetCardElementOwnId(ChessPlayerBridge? player, List<HeroCardElement> cards)
    {
        if (player is null)
        {
            LogHandler.Instance.AddException("player is null");
            return;
        }
        foreach (var card in cards)
            card.SetOwnId(player.ID);
    }

    public virtual void RefreshLockInfo()
    {
        SetCardElementOwnId(BattleLogicHelper.LockPlayer, HandCards);
        _lockPlayerFresh = true;
    }

    public void OnProcess(ref PlayerSwitchEvent eventData)
    {
        if (eventData.IsLock && BattleLogicHelper.LockPlayer is not null)
            RefreshLockInfo();
    }

    /// <summary>
    /// Combined with the old value, so that an unrelated event can't cancel a request made earlier
    /// in the frame.
    /// </summary>
    public virtual void OnProcess(ref PlayerDataUpdateEvent eventData) => _lockPlayerFresh |= IsShown(eventData);

    protected override void Initialize()
    {
        // Fills HandObjs, which the next line reads; in the other order there would be no places
        // to put cards on.
        SceneTemplatesArea.Instance.CreateHandArea();
        AddCards(HandCards, SceneTemplatesArea.Instance.HandObjs, HeroCardElement.EGridType.Hand);
        When(GlobalUpdator.Instance.LateFrameCallback, LateFrame);
    }

    protected override void Uninitialize() => ReturnCards(HandCards);

    /// <param name="places">Of one player.</param>
    /// <param name="number">How many there are before these; a part of their names.</param>
    protected static void AddCards(List<HeroCardElement> cards, IEnumerable<Node> places, HeroCardElement.EGridType kind, int number = 0)
    {
        // Index starts at zero in each call, while the names count on: two share places with
        // number 3 get Index 0 and 1, but the names ShareCardElement3 and ShareCardElement4.
        var (index, name) = (0, kind == HeroCardElement.EGridType.Hand ? nameof(HeroCardElement) : $"{kind}CardElement");
        foreach (var place in places)
        {
            var card = UIBattleHelper.CreatHandCard()!;
            card.Install(index++, kind);
            card.Node.ResetTransfrom(place);
            card.Node.Name = $"{name}{number++}";
            cards.Add(card);
        }
    }

    protected static HeroCardElement? Find(List<HeroCardElement> cards, UIChessData piece)
    {
        foreach (var card in cards)
            if (card.Data == piece)
                return card;
        return null;
    }

    protected static void ReturnCards(List<HeroCardElement> cards)
    {
        foreach (var card in cards)
        {
            // Emptied before it goes back to the pool, so that its next user doesn't find the old
            // piece on it.
            card.ClearView();
            SceneObjectPoolMgr.Recycle(card.Node);
        }
        cards.Clear();
    }

    /// <summary>
    /// Goes by the cards, not the bench: with 9 cards and 7 entries the last two are emptied, and
    /// entries beyond the cards are not shown.
    /// </summary>
    protected static void FreshBench(List<HeroCardElement> cards, ChessPlayerBridge player)
    {
        var bench = player.playerCPPCore.current_bag[0];
        for (var i = 0; i < cards.Count; i++)
        {
            // Zero stands for a free place, whether the entry is empty or missing.
            var handle = i < bench.Count ? bench[i].handle : 0;
            // A handle that is no longer valid also empties the place. FreshView leaves a card
            // alone if its piece is unchanged, which keeps its upgrade glow.
            cards[i].FreshView(handle != 0 && ChessBridge.ValidHandle(handle) ? new UIChessData(handle) : default);
        }
    }

    /// <summary>Something has changed that can be seen here.</summary>
    protected virtual bool IsShown(in PlayerDataUpdateEvent news) =>
        news.DataType == PlayerDataUpdateEvent.Type.Formation_Hand && news.PlayerPresenter.index == BattleLogicHelper.LockPlayer?.ID;

    protected virtual void FreshCards(ChessPlayerBridge player) => FreshBench(HandCards, player);

    void LateFrame()
    {
        if (!_lockPlayerFresh || BattleLogicHelper.LockPlayer is not { } player)
            return;
        // Cleared before the work, so that a request raised during FreshCards survives for the
        // next frame.
        _lockPlayerFresh = false;
        FreshCards(player);
        // Set after the cards hold their new pieces, so that whoever reacts to it reads the
        // current bench.
        if (UIBattleInfoPanel.HasInstance)
            UIBattleInfoPanel.Instance.IsChessmanInfoChange = true;
    }
}
