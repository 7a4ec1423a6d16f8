namespace Mirevo.Client.Battle;

/// <summary>The places on the bench of the player being watched. Events only ask for a new look; it comes late in the frame.</summary>
[ResourceConfig("UI/Templates/Battle/Common/UIChessmanPresenterPanel")]
public class UIChessmanPresenterPanel : TemplateSingleton<UIChessmanPresenterPanel>, IEventHandler<PlayerSwitchEvent>, IEventHandler<PlayerDataUpdateEvent>
{
    /// <summary>By place.</summary>
    public readonly List<HeroCardElement> HandCards = [];

    /// <summary>Called when it is known which pieces can be combined.</summary>
    [NotAuthored] public Action? CanStarUpEvent;

    bool _lockPlayerFresh;

    public virtual void Install()
    {
        BattleEventFilterMgr.Instance.FilterPlayerSwitch.Filter(this, BattleEventFilterType.All, true);
        BattleEventFilterMgr.Instance.FilterPlayerDataUpdate.Filter(this, BattleEventFilterType.LockPlayer, true);
        RefreshLockInfo();
    }

    /// <summary>Null if the piece is not on the bench.</summary>
    public virtual HeroCardElement? GetCardElement(UIChessData piece)
    {
        foreach (var card in HandCards)
            if (card.Data == piece)
                return card;
        return null;
    }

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

    public void RefreshLockInfo()
    {
        SetCardElementOwnId(BattleLogicHelper.LockPlayer, HandCards);
        _lockPlayerFresh = true;
    }

    public virtual void OnProcess(ref PlayerSwitchEvent eventData)
    {
        if (eventData.IsLock && BattleLogicHelper.LockPlayer is not null)
            RefreshLockInfo();
    }

    public virtual void OnProcess(ref PlayerDataUpdateEvent eventData) =>
        _lockPlayerFresh |= eventData.DataType == PlayerDataUpdateEvent.Type.Formation_Hand && eventData.PlayerPresenter.index == BattleLogicHelper.LockPlayer?.ID;

    protected override void Initialize()
    {
        var area = SceneTemplatesArea.Instance;
        area.CreateHandArea();
        foreach (var place in area.HandObjs)
        {
            var card = UIBattleHelper.CreatHandCard()!;
            card.Install(HandCards.Count, HeroCardElement.EGridType.Hand);
            card.Node.ResetTransfrom(place);
            HandCards.Add(card);
        }
        GlobalUpdator.Instance.LateFrameCallback += LateFrame;
    }

    protected override void Uninitialize()
    {
        BattleEventFilterMgr.Instance.FilterPlayerSwitch.Filter(this, BattleEventFilterType.All, false);
        BattleEventFilterMgr.Instance.FilterPlayerDataUpdate.Filter(this, BattleEventFilterType.LockPlayer, false);
        if (GlobalUpdator.HasInstance)
            GlobalUpdator.Instance.LateFrameCallback -= LateFrame;
        foreach (var card in HandCards)
        {
            card.ClearView();
            SceneObjectPoolMgr.Recycle(card.Node);
        }
        HandCards.Clear();
    }

    void LateFrame()
    {
        if (!_lockPlayerFresh || BattleLogicHelper.LockPlayer is not { } player)
            return;
        _lockPlayerFresh = false;
        var bench = player.playerCPPCore.current_bag[0];
        for (var i = 0; i < HandCards.Count; i++)
        {
            var handle = i < bench.Count ? bench[i].handle : 0;
            HandCards[i].FreshView(handle != 0 && ChessBridge.ValidHandle(handle) ? new UIChessData(handle) : default);
        }
        if (UIBattleInfoPanel.HasInstance)
            UIBattleInfoPanel.Instance.IsChessmanInfoChange = true;
    }
}
