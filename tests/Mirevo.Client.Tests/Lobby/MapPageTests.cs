namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public class MapPageTests
{
    /// <summary>From one map to the next, while the server still looks for friends.</summary>
    [Fact]
    public void FriendsStandBesideTheMapThatTheyHavePlayed()
    {
        using var lobby = new LobbyGame();
        Open(1);
        Open(2);
        Answer(1);
        Assert.Equal(0, Shown());
        Answer(2);
        Assert.Equal(1, Shown());
        Open(3); // the server may know of nobody
        Assert.Equal(0, Shown());
        UIHallMapDetails.Instance.Close();
        Open(3);
        Assert.False(UIHallMapDetails.Instance.Author.Node.ActiveSelf); // nobody has asked for the other maps of its author

        static void Open(int map)
        {
            var record = WorkshopMgr.Instance.GetLocalWorkshopMapDetailInfoById(map, false);
            WorkshopUtility.ConvertWorkshopMapDetailInfo(new WorkshopMapDetailInfo { Id = map, Name = $"Map {map}" }, record);
            UIHallMapDetails.ShowUI(new WorkshopUIContext { ShowDetailsMapId = map });
        }

        static void Answer(uint map) => HallConnector.Instance.Network.Pretend(CSMsgID.RspMapsVisitedbyFriends,
            new CSRspMapsVisitedByFriends { Maps = { [map] =
                new VisitMapPlayers { Players = { new VisitMapPlayer { PlayerID = "pim" } } } } });

        static int Shown() => UIHallMapDetails.Instance.FriendScrollView.ItemsParams?.Count ?? 0;
    }

    /// <summary>News of maps come at any time, and the cards are made anew.</summary>
    [Fact]
    public void CardsLookTheSameAfterEveryChange()
    {
        using var lobby = new LobbyGame();
        foreach (var map in (int[])[1, 2])
            WorkshopMgr.Instance.GetLocalWorkshopMapBaseDataById(map, false);
        UIHallWorkshop.DataIds = [1, 2];
        UIHallWorkshop.ShowUI(null);
        for (var change = 0; change < 2; change++)
        {
            UIHallWorkshop.Instance.UpdateWorkShopDatas();
            var cards = UIHallWorkshop.Instance.BigMapContent.GetAllBelow<BigMapItem>().ToArray();
            Assert.Equal(2, cards.Length);
            Assert.All(cards, static card => Assert.NotNull(card.Node.GetBelow<Button>()!.Node.Get<Image>()!.Sprite));
        }
    }

    /// <summary>Each time only what was chosen since then.</summary>
    [Fact]
    public void ShortcutsAreChangedWhenThePlayerConfirms()
    {
        using var lobby = new LobbyGame();
        new MapSamples().All[nameof(UIHallMapsCollect)]();
        var window = UIHallMapsCollect.Instance;
        foreach (var map in (int[])[901, 902])
        {
            window.OnEdit();
            window.AddMap(map);
            window.OnAccomplish();
        }
        Assert.Equal(["901", "902"], LobbyGame.Asked.Where(static asked => asked.ShortcutMapsOP != null)
            .Select(static asked => string.Join(' ', asked.ShortcutMapsOP.MapIDs)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AMapIsAFavouriteOnlyIfTheServerKeepsIt(bool isKept)
    {
        using var lobby = new LobbyGame();
        WorkshopMgr.Instance.ReqMapCollect(901, true);
        HallConnector.Instance.Network.Pretend(CSMsgID.RspFavouriteWorkshopMap, new CSRspFavouriteWorkshopMap { Success = isKept });
        Assert.Equal(isKept, WorkshopMgr.Instance.IsCollect(901));
    }

    [Fact]
    public void AReportThatNobodyTakesIsToldAsFailed()
    {
        using var lobby = new LobbyGame();
        UIMapsReport.OpenUI(1);
        UIMapsReport.Instance.Send();
        lobby.Run(.1f);
        Assert.Equal((true, false, true), (UIPopupTips.HasInstance, UIScreenLock.HasInstance, UIMapsReport.HasInstance));
    }
}
