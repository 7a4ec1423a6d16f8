namespace Mirevo.Client.Battle;

/// <summary>The benches of both team mates, and the places between their boards for what they lend each other.</summary>
[ResourceConfig("UI/Templates/Battle/Common/UITeamChessmanPresenterPanel")]
public class UITeamChessmanPresenterPanel : UIChessmanPresenterPanel
{
    /// <summary>What players are asked before a piece goes to the team mate.</summary>
    public UIGuideTipConfig GuideTip_GiveChess;

    /// <summary>Both benches, that of the player being watched first.</summary>
    public readonly List<HeroCardElement> AllHandCardList = [];

    /// <summary>Of the team mate of the player being watched.</summary>
    public readonly List<HeroCardElement> TeammateHands = [];

    /// <summary>The left board's places come first.</summary>
    public readonly List<HeroCardElement> AllShareList = [];

    /// <summary>Those beside the board being watched, and those beside the mate's.</summary>
    public readonly List<HeroCardElement> ShareList = [], TeammateShareList = [];

    /// <summary>Places for gifts. Boards have none: gifts go to the bench.</summary>
    public readonly List<HeroCardElement> AllGiveList = [], GiveList = [], TeammateGiveList = [];

    bool _isShareFresh;

    /// <summary>Null in matches without teams.</summary>
    public static new UITeamChessmanPresenterPanel? Instance => UIChessmanPresenterPanel.Instance as UITeamChessmanPresenterPanel;

    public override IEnumerable<HeroCardElement> SignedCards => AllHandCardList.Concat(AllShareList).Concat(AllGiveList);

    static ChessPlayerBridge? Mate => BattleLogicHelper.LockPlayer?.Teammate;

    public override void Install()
    {
        var area = SceneTemplatesArea.Instance;
        area.CreateTeamHandArea();
        AddCards(TeammateHands, area.TeammateHandContent!.Children, HeroCardElement.EGridType.Hand, HandCards.Count);
        AllHandCardList.AddRange([.. HandCards, .. TeammateHands]);
        if (BattleLogicHelper.ModeCfg.Double.CanShareChess)
        {
            area.CreateShareArea();
            foreach (var places in area.ShareObjs.Chunk(BattleLogicHelper.ModeCfg.Double.ShareAreaCount))
                AddCards(AllShareList, places, HeroCardElement.EGridType.Share, AllShareList.Count);
        }
        base.Install();
    }

    public override HeroCardElement? GetCardElement(UIChessData piece) =>
        base.GetCardElement(piece) ?? Find(TeammateHands, piece) ?? Find(AllShareList, piece);

    public override void RefreshLockInfo()
    {
        base.RefreshLockInfo();
        if (Mate is not { } mate)
            return;
        SetCardElementOwnId(mate, TeammateHands);
        SceneTemplatesArea.Instance.TeammateHandContent!.Position = BattleWorld.instance!.battleClientData.OffsetOf((int)mate.ID);
        FindSharePlaces(ShareList, BattleLogicHelper.LockPlayer!);
        FindSharePlaces(TeammateShareList, mate);
    }

    public override void OnProcess(ref PlayerDataUpdateEvent eventData)
    {
        base.OnProcess(ref eventData);
        _isShareFresh |= eventData.DataType == PlayerDataUpdateEvent.Type.ShareCardChange && IsShown(eventData);
    }

    protected override void Uninitialize()
    {
        ReturnCards(TeammateHands);
        ReturnCards(AllShareList);
        foreach (var list in (ReadOnlySpan<List<HeroCardElement>>)[AllHandCardList, ShareList, TeammateShareList])
            list.Clear();
        base.Uninitialize();
    }

    protected override bool IsShown(in PlayerDataUpdateEvent news) => base.IsShown(news)
        || news.DataType is PlayerDataUpdateEvent.Type.Formation_Hand or PlayerDataUpdateEvent.Type.ShareCardChange
            && (news.PlayerPresenter.index == BattleLogicHelper.LockPlayer?.ID || news.PlayerPresenter.index == Mate?.ID);

    protected override void FreshCards(ChessPlayerBridge player)
    {
        base.FreshCards(player);
        if (Mate is not { } mate)
            return;
        FreshBench(TeammateHands, mate);
        FreshShared(ShareList, player);
        FreshShared(TeammateShareList, mate);
        if (_isShareFresh && BattleHeroTipElement.Instance is { CardShowData.ChessData: { IsNotNull: true } explained })
            UIBattleMirevoPresenter.Instance.OnShowChessmanInfo(explained); // it may be lent now, or be back
        _isShareFresh = false;
    }

    static void FreshShared(List<HeroCardElement> places, ChessPlayerBridge player)
    {
        foreach (var place in places)
        {
            var lent = BattleWorld.instance!.uiDataSystem.FindChessInShare((int)player.ID, place.Index);
            place.FreshView(lent == default ? default : new UIChessData(lent));
        }
    }

    void FindSharePlaces(List<HeroCardElement> places, ChessPlayerBridge player)
    {
        var half = AllShareList.Count / 2;
        places.Clear();
        places.AddRange(AllShareList.GetRange(player.battleAreaLogic is { isLeft: true } ? 0 : half, half));
        SetCardElementOwnId(player, places);
    }
}
