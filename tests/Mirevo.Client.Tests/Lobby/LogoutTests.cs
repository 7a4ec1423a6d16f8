/*
 * Checks that a logout leaves nothing of a player in the managers, and that logout and login go
 * through them in the order they rely on. The tests log out either by entering LogoutState in an
 * Fsm of their own, or by calling PlayerData.BeginLogout and then Logout. Lists finds the data by
 * reflection, so a new collection field in a manager is compared without a change here.
 */
using System.Collections;
using System.Reflection;

namespace Mirevo.Client.Tests.Lobby;

/// <summary>
/// Managers live in static slots, so two tests must not use them at once; xUnit runs the tests of
/// one collection one after another.
/// </summary>
[Collection(nameof(Game))]
public class LogoutTests
{
    /// <summary>Events, maps and heroes are the same for all players.</summary>
    static readonly string[] _common = ["_actRemoteGroups", "_dicATType", "_freeIndexPool", "_allMapBaseInfoDict", "_allMapDetailInfoDict",
        "_dicChessCardsByProperty", "_event_handlers", "_regEventHandlers"];

    /// <summary>Some managers need the player's windows to forget, others would fill the windows once more.</summary>
    [Fact]
    public void ManagersForgetThePlayerInTheirOrder()
    {
        using var lobby =
            new LobbyGame(login => (login.Extra.NewPlayerGuideFlag, login.Extra.ObservePrivilege) = (4, OBSERVEPRIVILEGE.ObserveNone));
        // Shows first that the login has arrived, or the empty values at the end would prove
        // nothing.
        Assert.Equal((GuideManager.GuideComplete.HallComplete, OBSERVEPRIVILEGE.ObserveNone),
            (GuideMgr.Instance.NewPlayerGuideFlag, SpectatorMgr.Instance.SpectatorSetting));
        ModeMgr.Instance.UnlockMode.Add(PVPMODE.Melee);
        // The start values are the opposite of what is expected, so the test also fails if Told is
        // never called.
        var whenWindowsClose = (Collections: true, Modes: 0);
        UIHallMain.Instance.Node.Add<Closing>().Told =
            () => whenWindowsClose = (ChessCardResManager.HasInstance, ModeMgr.Instance.UnlockMode.Count);

        var states = new Fsm();
        states.RegisterState(LogoutState.CreateInstance());
        states.EnterState(LogoutState.Name);
        // When the windows close, the card manager is already gone, while ModeMgr still has its
        // one mode and loses it afterwards.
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
        // This names only the other chest. If the old counts were still there, the first chest
        // would keep its 4.
        network.Pretend(CSMsgID.NtfChestCount, new CSNtfChestCount { ChestCount = { [OtherChest] = 1 } });
        Assert.Equal((0, 1, 0u),
            (BagDataMgr.Instance.GetChestChout(Chest), BagDataMgr.Instance.GetChestChout(OtherChest), FriendsDataMgr.Instance.fansCount));
    }

    [Fact]
    public void AnotherPlayerFindsNothingInTheListsOfTheLastOne()
    {
        using var lobby = new LobbyGame();
        // The first player also comes in by way of a logout, so both states are compared after the
        // same steps.
        Enter("tilda");
        var before = Lists();
        foreach (var samples in (WindowSamples[])[new FriendSamples(), new ChatSamples(), new TeamSamples(), new MapSamples(),
            new CupSamples(), new SpectatingSamples(), new GuildSamples(), new PassSamples()])
            foreach (var (window, show) in samples.All)
                if (!window.StartsWith(nameof(UIBattleLoading), StringComparison.Ordinal)) // which needs a match
                    show();
        lobby.Run(.1f);
        // Each entry ends with a length, so a list that grew counts as a new entry. More than 20
        // show that the samples did fill the managers.
        Assert.True(Lists().Except(before).Count() > 20);
        Enter("odette");
        Assert.Empty(Lists().Except(before));

        void Enter(string player)
        {
            var states = new Fsm();
            states.RegisterState(LogoutState.CreateInstance());
            states.EnterState(LogoutState.Name);
            LogoutState.DestroyInstance();
            LobbyGame.Login(login => login.Id = player);
            lobby.Run(.1f);
        }
    }

    /// <summary>How long all are, in the managers that hear of logins and in the parts that these are made of.</summary>
    static List<string> Lists()
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        // Inherited static members, such as the Instance of a singleton base, are found only with
        // FlattenHierarchy.
        const BindingFlags OfAll = BindingFlags.Static | BindingFlags.Public | BindingFlags.FlattenHierarchy;
        List<string> found = [];
        foreach (var type in ClientCode.Floors.SelectMany(static floor => floor.GetTypes())
            .Where(static type => type.IsClass && type.IsAssignableTo(typeof(IPlayerData))))
            if (type.GetProperty("Instance", OfAll)!.GetValue(null) is { } manager)
                Look(manager, type.Name, depth: 2);
        return found;

        // Depth 2 reaches the manager, its parts and their parts, and the limit ends the walk
        // where parts refer back to each other. At 0 collections are still counted, but no part is
        // entered.
        void Look(object part, string path, int depth)
        {
            foreach (var field in part.GetType().GetFields(Own).Where(static field => !_common.Contains(field.Name)))
                if (field.GetValue(part) is ICollection list)
                    found.Add($"{path}.{field.Name}: {Count(list)}");
                else if (depth > 0 && field.FieldType is { IsClass: true, Namespace: { } room }
                    && room.StartsWith("Mirevo.Client", StringComparison.Ordinal) && field.GetValue(part) is { } inner)
                    Look(inner, $"{path}.{field.Name}", depth - 1);
        }

        // Nested collections are added up: {a: [1, 2], b: []} gives 2. An empty inner one adds
        // nothing, and an item that isn't a collection adds 1, even null.
        static int Count(ICollection list) => (list is IDictionary map ? map.Values : list).Cast<object?>()
            .Sum(static item => item is ICollection inner ? Count(inner) : 1);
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
        // Called in the middle of the login, when name and goods are new but the mall still has 0
        // tabs. Tab 7 is there once Login has returned.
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
