namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public sealed class MapTests
{
    const int Moonwell = 101;

    [Fact]
    public void TheCatalogueAnswersWhateverThePlayerTypes()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        game.LearnAddresses();
        var maps = WorkshopMgr.Instance;
        maps.InitByLogin(new CSRspLogin());
        game.Until(() => maps.GetLocalWorkshopMapBaseDataById(Moonwell, false) is { Name: "Moonwell", WorkshopSubModeDatas.Length: 2 });
        maps.GetLocalWorkshopMapDetailInfoById(Moonwell, isAutoUpdate: true);
        game.Until(() => maps.GetLocalWorkshopMapDetailInfoById(Moonwell, false)
            is { LoadingImgUrl: not "", LocalizationIntroContentStr: not WorkshopMapDetailData.Missing });

        Assert.Equal([Moonwell], Find("moonw"));
        Assert.Equal([], Find("a&keyword=moon#%+ ö"));
        Assert.True(Report(Moonwell));
        Assert.False(Report(7));

        bool Report(int map)
        {
            bool? isTaken = null;
            maps.Report(map, 1, SelfPlayerInfo.UserId, "Picture", "It has a \"moth\" & a spoon.", taken => isTaken = taken);
            game.Until(() => isTaken != null);
            return isTaken!.Value;
        }

        List<int> Find(string words)
        {
            WorkshopPageInfo? found = null;
            maps.QueryWorkshopLibraryData(1, 20, SortWayType.None, words, "", page => found = page);
            game.Until(() => found != null);
            return found!.IdList;
        }
    }

    [Fact]
    public void AMapThatIsAFavouriteTwiceIsOneAndVotesCountWhenTheServerSaysSo()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        var maps = WorkshopMgr.Instance;
        for (var time = 0; time < 2; time++)
        {
            var isAnswered = false;
            maps.UpdataCollectList.Add(() => isAnswered = true);
            maps.ReqMapCollect(Moonwell, true);
            game.Until(() => isAnswered);
            game.Settle();
        }
        Assert.Equal(1, maps.GetCollectMapsLength());
        Assert.Equal([Moonwell], maps.GetSpeedList());
        maps.ReqScoredMap(7, true); // there is none
        game.Settle();
        maps.ReqMapCollect(Moonwell, false);
        game.Until(() => !maps.IsCollect(Moonwell));
        Assert.Null(maps.IsScored(7));
    }

    /// <summary>That isn't the same as no maps, and it may be back soon.</summary>
    [Fact]
    public void MapsThatCouldNotBeLoadedCanBeAskedForAgain()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        game.LearnAddresses();
        var service = CommonPlatformManager.PlatUrl;
        Use("http://127.0.0.1:1/");
        UIHallMapsLibrary.ShowUI(null);
        UIHallWorkshop.ShowUI(null);
        var (library, featured) = (UIHallMapsLibrary.Instance, UIHallWorkshop.Instance);
        game.Until(() => library.Unreachable.ActiveSelf && featured.Unreachable.ActiveSelf);
        Assert.False(library.Empty.ActiveSelf);
        Use(service);
        library.UpdateUI();
        featured.AskForMaps();
        game.Until(() => !library.Unreachable.ActiveSelf && !featured.Unreachable.ActiveSelf);
        Assert.NotEmpty(library.MapScrollView.ItemsParams!);

        static void Use(string address)
        {
            CommonPlatformManager.PlatUrl = address;
            WorkshopMgr.Instance.InitByLogin(new CSRspLogin());
        }
    }

    /// <summary>And hasn't heard of it before.</summary>
    [Fact]
    public void AGuestReadsWhatTheCaptainsMapCosts()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        game.LearnAddresses();
        WorkshopMgr.Instance.InitByLogin(new CSRspLogin());
        HallMainState.Enter();
        game.Settle();
        TeamManager.Instance.JoinTeam(new CSRspJoinTeam
        {
            TeamId = 7, Mode = PVPMODE.Custom, Captain = "pim", Setting = new TeamOPSetting { Name = "Room" },
            SlotPlayers = { new CSDTTeamSlotPlayer { Id = "pim" }, new CSDTTeamSlotPlayer { Id = SelfPlayerInfo.UserId, Slot = 1 } },
        });
        game.Settle();
        game.Hall.Network.Pretend(CSMsgID.NtfTeamOp, new CSNtfTeamOP { OP = new TeamOP { PID = "pim", Type = TEAMOP.Setting,
            Setting = new TeamOPSetting { Name = "Room", Workshop = new() { MapId = 103, SubMapId = 3 } } } });
        game.RunUntil(() => UIPopupTips.HasInstance && UIPopupTips.Instance.Msg.Content.Contains("Trophy Hunt-"));
        game.RunUntil(() => UIPopupWorkshopConsumeTips.HasInstance);
        Assert.True(((UICreateWorkshopRoom)UICreateRoom.Instance).ConsumeObj.Node.ActiveSelf);
    }
}
