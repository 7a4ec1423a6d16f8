namespace Mirevo.Client.Battle;

/// <summary>The benches of both team mates, and the places between their boards for what they lend each other.</summary>
[ResourceConfig("UI/Templates/Battle/Common/UITeamChessmanPresenterPanel")]
public class UITeamChessmanPresenterPanel : UIChessmanPresenterPanel
{
    /// <summary>What players are asked before a piece goes to the team mate.</summary>
    public UIGuideTipConfig GuideTip_GiveChess;

    /// <summary>Of the team mate of the player being watched.</summary>
    public readonly List<HeroCardElement> TeammateHands = [];

    /// <summary>The left board's places come first.</summary>
    public readonly List<HeroCardElement> AllShareList = [];

    /// <summary>Null in matches without teams.</summary>
    public static new UITeamChessmanPresenterPanel? Instance => UIChessmanPresenterPanel.Instance as UITeamChessmanPresenterPanel;

    public override IEnumerable<HeroCardElement> SignedCards => HandCards.Concat(TeammateHands).Concat(AllShareList);

    static ChessPlayerBridge? Mate => BattleLogicHelper.LockPlayer?.Teammate;

    public override void Install()
    {
        var area = SceneTemplatesArea.Instance;
        area.CreateTeamHandArea();
        AddCards(TeammateHands, area.TeammateHandContent!.Children, HeroCardElement.EGridType.Hand);
        if (BattleLogicHelper.ModeCfg.Double.CanShareChess)
        {
            area.CreateShareArea();
            foreach (var places in area.ShareObjs.Chunk(BattleLogicHelper.ModeCfg.Double.ShareAreaCount))
                AddCards(AllShareList, places, HeroCardElement.EGridType.Share);
        }
        base.Install();
    }

    public override HeroCardElement? GetCardElement(UIChessData piece) =>
        base.GetCardElement(piece) ?? Find(TeammateHands, piece) ?? Find(AllShareList, piece);

    /// <summary>The places beside a player's board.</summary>
    public IEnumerable<HeroCardElement> SharePlacesOf(ChessPlayerBridge player) =>
        AllShareList.Skip(player.battleAreaLogic is { isLeft: true } ? 0 : AllShareList.Count / 2).Take(AllShareList.Count / 2);

    public override void RefreshLockInfo()
    {
        base.RefreshLockInfo();
        if (Mate is not { } mate)
            return;
        SetCardElementOwnId(mate, TeammateHands);
        SceneTemplatesArea.Instance.TeammateHandContent!.Position = BattleWorld.instance!.battleClientData.OffsetOf((int)mate.ID);
        foreach (var player in (ReadOnlySpan<ChessPlayerBridge>)[BattleLogicHelper.LockPlayer!, mate])
            SetCardElementOwnId(player, [.. SharePlacesOf(player)]);
    }

    protected override void Uninitialize()
    {
        ReturnCards(TeammateHands);
        ReturnCards(AllShareList);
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
        FreshShared(player);
        FreshShared(mate);
    }

    static HeroCardElement? Find(List<HeroCardElement> cards, UIChessData piece)
    {
        foreach (var card in cards)
            if (card.Data == piece)
                return card;
        return null;
    }

    void FreshShared(ChessPlayerBridge player)
    {
        var slot = 0;
        foreach (var place in SharePlacesOf(player))
        {
            var lent = BattleWorld.instance!.uiDataSystem.FindChessInShare((int)player.ID, slot++);
            place.FreshView(lent == default ? default : new UIChessData(lent));
        }
    }
}
