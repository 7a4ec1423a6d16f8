/*
 * Feeds made-up matches and server notices to the client and checks what the match history and the
 * windows after a match make of them. Every test starts its own LobbyGame and plays the server's
 * part, by Pretend or by entries in historyPvp. LoadPvpCombatSettlement doesn't finish the reading
 * at once, so tests that check files let the lobby run before they look at the list or at
 * IsIncomplete.
 */
using Google.Protobuf;

namespace Mirevo.Client.Tests.Lobby;

/// <summary>Files of past matches come from outside, and the client may be older than they are.</summary>
[Collection(nameof(Game))]
public class HistoryTests
{
    [Fact]
    public void StrangeMatchesAreReadAsFarAsPossible()
    {
        using var lobby = new LobbyGame();
        var player = SelfPlayerInfo.PlayerInfo;
        // 4,000,000,000 fits a uint but not an int, whose largest value is 2,147,483,647. The
        // chess list is expected to stay empty, and the rest of the match to be read.
        var own = new CSDTPvpPlayerStat { Id = player.UserId, ShowChessList = { new Contest { ChessId = 4_000_000_000 } },
            Fetters = { new CSDTFetters { ResId = 7 } } };
        // Three camps go in: one with no player, the player's own, and one whose player has no id.
        // Two are expected in ListCampData.
        var match = new PvpHistoryData
        {
            PvpId = 1, Mode = (PVPMODE)99,
            CampResult = new CSDTPvpCampResult { Camp = { new CSDTCampData(),
                new CSDTCampData { Rank = 4_000_000_000, PlayerStat = { own } },
                new CSDTCampData { PlayerStat = { new CSDTPvpPlayerStat() } } } },
        };
        var result = PvpCombatSettlement.CreatData(match, player);
        Assert.Equal(player.UserId, result.MainPlayCampData!.PlayerStat.Id);
        Assert.Empty(result.MainPlayCampData.listChess);
        Assert.Equal(2, result.ListCampData.Count);

        // Without camps there is no own camp to find, so null is expected there and no exception.
        Assert.Null(PvpCombatSettlement.CreatData(new PvpHistoryData { CampResult = new CSDTPvpCampResult() }, player).MainPlayCampData);
    }

    /// <summary>Somebody looks at the history, plays, and looks again.</summary>
    [Fact]
    public void AMatchIsListedFromItsEndOn()
    {
        using var lobby = new LobbyGame();
        var player = SelfPlayerInfo.PlayerInfo;
        player.historyPvp.Clear();
        // Loading comes before the notice, so the notice itself must put the match into the list.
        // No file is written for it; only its id is checked.
        PvpStatusManager.Instance.LoadPvpCombatSettlement(player);
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfNewPvpHistory, new CSNtfPvpHistory { PvpId = 7, Path = "7" });
        Assert.Equal([7ul], player.historyPvp.Keys);
    }

    /// <summary>Twenty matches are listed within two and a half seconds, whatever else lies there.</summary>
    [Fact]
    public void OnlyOwnMatchesThatCanBeReadAreListed()
    {
        using var lobby = new LobbyGame();
        var player = SelfPlayerInfo.PlayerInfo;
        SelfPlayerInfo.playerProperty.SetProperty(PropertyType.PROPERTY_MAXPVPCOMBAT, 20);
        var folder = Directory.CreateDirectory(Utility.CachePath + "/cdn").FullName;
        player.historyPvp.Clear();
        for (ulong id = 1; id <= 20; id++)
            Keep(id, $"{id}", MatchOf(id, player.UserId));
        // Four entries follow the twenty good ones, each with another reason not to be listed.
        // This file ends three bytes early, so it can't be parsed to its end.
        Keep(31, "cut", MatchOf(31, player.UserId)[..^3]);
        Keep(32, "foreign", MatchOf(32, "pim"));
        Keep(33, "empty", new PvpHistoryData { PvpId = 33 }.ToByteArray());
        // The content is a good match of the player; only the path leads out of the folder.
        Keep(34, "../outside", MatchOf(34, player.UserId));
        PvpStatusManager.Instance.LoadPvpCombatSettlement(player);
        lobby.Run(2.5f);
        Assert.Equal(20, PvpStatusManager.Instance.GetHistoryPvpDataByPlayer(player).Count);
        // Two more seconds give the other four a chance to turn up late. The highest id is
        // expected first, from 20 down to 1.
        lobby.Run(2);
        Assert.Equal(Enumerable.Range(1, 20).Reverse(),
            PvpStatusManager.Instance.GetHistoryPvpDataByPlayer(player).Select(match => (int)match.MainPlayCampData!.PvpId));

        void Keep(ulong id, string path, byte[] file)
        {
            File.WriteAllBytes(Path.Combine(folder, path), file);
            player.historyPvp[id] = path;
        }

        // There is one camp with one player, so the given id alone decides whose match it is.
        static byte[] MatchOf(ulong id, string player) => new PvpHistoryData
        {
            PvpId = id,
            CampResult =
                new CSDTPvpCampResult { Camp = { new CSDTCampData { PlayerStat = { new CSDTPvpPlayerStat { Id = player,
                    UsrName = "Somebody" } } } } },
        }.ToByteArray();
    }

    /// <summary>"Nothing yet" would say that the player has never played.</summary>
    [Fact]
    public void WhatCouldNotBeLoadedIsSaid()
    {
        using var lobby = new LobbyGame();
        var player = SelfPlayerInfo.PlayerInfo;
        player.historyPvp.Clear();
        PvpStatusManager.Instance.LoadPvpCombatSettlement(player);
        lobby.Run(1);
        Assert.False(PvpStatusManager.Instance.IsIncomplete(player));
        player.historyPvp[7] = "nowhere";
        PvpStatusManager.Instance.LoadPvpCombatSettlement(player);
        // No file of that name was written and no server answers, so the load must have failed by
        // then.
        lobby.Run(20);
        Assert.True(PvpStatusManager.Instance.IsIncomplete(player));
    }

    [Fact]
    public void BonusesForExperienceAddUp()
    {
        using var lobby = new LobbyGame();
        // The rates are ten-thousandths: 2000 + 1500 = 3500, shown as 35%.
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfPvpStatus, new CSNtfPvpStatus { PvpId = 1, Status = 1, Mode = PVPMODE.Mirevo,
            Level = 9, CandyExpRate = 2000, BuffExpRate = 1500, Stat = new CSDTStat(), CampResult = new() });
        UIHallLevelUp.OpenUI();
        lobby.Run(5);
        Assert.Equal((true, "35%"), (UIHallLevelUp.Instance.goExtraExp.ActiveSelf, UIHallLevelUp.Instance.txtExtraExp.Content));
    }

    /// <summary>The bar of the highest tier has no end that it could run to.</summary>
    [Fact]
    public void TheHighestTierIsReachedWithoutWaiting()
    {
        using var lobby = new LobbyGame();
        var top = CupDataMgr.Instance.AllCups[^1];
        // The score ends 10 above the start of the top tier after a gain of 30, so it began 20
        // below, and the bar has to cross into the tier.
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfPvpStatus, new CSNtfPvpStatus { PvpId = 1, Status = 1, Mode = PVPMODE.MirevoRank,
            MMRChangeOne = 30, Level = 9, Stat = new CSDTStat { MMR = top.Score + 10 }, CampResult = new() });
        UIHallSettlement.OpenUI();
        lobby.Run(4);
        UIHallSettlement.Instance.OnClick(); // leaves only when all was shown
        Assert.False(UIHallSettlement.HasInstance);
    }
}
