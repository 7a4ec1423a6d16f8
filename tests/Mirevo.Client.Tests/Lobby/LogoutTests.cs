namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public class LogoutTests
{
    /// <summary>Some managers need the player's windows to forget, others would fill the windows once more.</summary>
    [Fact]
    public void ManagersForgetThePlayerInTheirOrder()
    {
        using var lobby =
            new LobbyGame(login => (login.Extra.NewPlayerGuideFlag, login.Extra.ObservePrivilege) = (4, OBSERVEPRIVILEGE.ObserveNone));
        Assert.Equal((GuideManager.GuideComplete.HallComplete, OBSERVEPRIVILEGE.ObserveNone),
            (GuideMgr.Instance.NewPlayerGuideFlag, SpectatorMgr.Instance.SpectatorSetting));
        ModeMgr.Instance.UnlockMode.Add(PVPMODE.Melee);
        var whenWindowsClose = (Collections: true, Modes: 0);
        UIHallMain.Instance.Node.Add<Closing>().Told =
            () => whenWindowsClose = (ChessCardResManager.HasInstance, ModeMgr.Instance.UnlockMode.Count);

        var states = new Fsm();
        states.RegisterState(LogoutState.CreateInstance());
        states.EnterState(LogoutState.Name);
        Assert.Equal((false, 1), whenWindowsClose);
        Assert.Equal((GuideManager.GuideComplete.None, 0), (GuideMgr.Instance.NewPlayerGuideFlag, ModeMgr.Instance.UnlockMode.Count));
        LogoutState.DestroyInstance();
    }

    [Fact]
    public void TheNextPlayerHasNothingOfTheLastOne()
    {
        const uint Chest = 3286, OtherChest = 3287;
        using var lobby = new LobbyGame();
        var network = HallConnector.Instance.Network;
        network.Pretend(CSMsgID.NtfChestCount, new CSNtfChestCount { ChestCount = { [Chest] = 4 } });
        network.Pretend(CSMsgID.NtfFollowList, new CSNtfFollowList { FansCount = 3 });
        PlayerData.BeginLogout();
        PlayerData.Logout();
        LobbyGame.Login();
        network.Pretend(CSMsgID.NtfChestCount, new CSNtfChestCount { ChestCount = { [OtherChest] = 1 } });
        Assert.Equal((0, 1, 0u),
            (BagDataMgr.Instance.GetChestChout(Chest), BagDataMgr.Instance.GetChestChout(OtherChest), FriendsDataMgr.Instance.fansCount));
    }

    /// <summary>
    /// Whoever follows the login finds the new player with all goods, and still the old mall: its offers name skins, which come first.
    /// </summary>
    [Fact]
    public void ManagersReadTheLoginInTheirOrder()
    {
        using var lobby = new LobbyGame();
        var bag = BagDataMgr.Instance;
        var whenPlayerIsKnown = (Name: "", HasGoods: false, Tabs: 0);
        SelfPlayerInfo.LoginCallback.Add(
            _ => whenPlayerIsKnown = (SelfPlayerInfo.PlayerInfo.UserName, bag.GetGoodsCount(1100) == 3, bag.ListMallData.Count));
        LobbyGame.Login(login =>
        {
            login.UsrName = "Pim";
            login.Items.Add(new CSDTItem { Id = 1100, Count = 3 });
            login.MallTabs.Add(new MallTabData { Id = 7 });
        });
        Assert.Equal(("Pim", true, 0), whenPlayerIsKnown);
        Assert.Equal(7u, Assert.Single(bag.ListMallData).Id);
    }
}
