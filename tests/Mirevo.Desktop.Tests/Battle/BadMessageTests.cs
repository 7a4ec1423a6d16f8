using Mirevo.Desktop.Tests.Net;

namespace Mirevo.Desktop.Tests.Battle;

/// <summary>What a battle server should never send.</summary>
[Collection(nameof(Battle))]
public class BadMessageTests
{
    const string Own = "own";

    /// <param name="players">Number and id of each.</param>
    [Theory]
    [InlineData("0 own, 1 ben", true)]
    [InlineData("", false)]
    [InlineData("0 own, 0 ben", false)]
    [InlineData("0 own, 2 ben", false)]
    [InlineData("0 carl, 1 ben", false)]
    public void AMatchBeginsOnlyWithAllItsPlayers(string players, bool begins)
    {
        using var game = new OnlineGame();
        game.EnterLobby();
        BattleModeConfigManager.Instance = new() { BattleModeMap = { ["any"] = new() { ModeType = [(int)PVPMODE.Mirevo] } } };
        var login = new CSRspPvpLogin { PvpId = 7, Mode = PVPMODE.Mirevo };
        foreach (var player in players.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(player => player.Split(' ')))
            login.Players.Add(new PvpPlayerData { Index = uint.Parse(player[0]),
                Id = player[1] == Own ? SelfPlayerInfo.UserId : player[1] });
        using var transport = BattleCreateInfo.Create(login)?.FrameProcessor;
        ConfigManagerProcessor.ReleaseAllConfig(); // the next match loads them again
        Assert.Equal(begins, transport != null);
    }

    /// <summary>
    /// News of players whom nobody has, of places that are none, without a body, and too early or too late for any match.
    /// </summary>
    [Fact]
    public void OddNewsMovesNobody()
    {
        List<CSTcpMsg> news =
        [
            new(CSMsgID.NtfVisitPlayer), new(CSMsgID.NtfPvpUpdateMsgrPos), new(CSMsgID.NtfPassThrough), new(CSMsgID.NtfLeaveGameEarly),
            new(CSMsgID.NtfPvpUpdateMsgrPos, new CSNtfPvpUpdateMessengerPos()),
            .. new[] { -1, 8, int.MaxValue }.SelectMany(nobody => (CSTcpMsg[])
            [
                new(CSMsgID.NtfVisitPlayer, new CSNtfVisitPlayer { SrcPlayerIndex = nobody }),
                new(CSMsgID.NtfVisitPlayer, new CSNtfVisitPlayer { DestPlayerIndex = nobody }),
                new(CSMsgID.NtfPvpUpdateMsgrPos, new CSNtfPvpUpdateMessengerPos { PlayerIndex = nobody, Pos = new() }),
                new(CSMsgID.NtfLeaveGameEarly, new CSNtfLeaveGameEarly { PlayerIndex = (uint)nobody }),
            ]),
            .. new[] { float.NaN, float.PositiveInfinity }.Select(nowhere =>
                new CSTcpMsg(CSMsgID.NtfPvpUpdateMsgrPos, new CSNtfPvpUpdateMessengerPos { Pos = new() { X = nowhere, Y = 1 } })),
        ];
        NetFrameProcessor transport;
        using (var match = new ShownMatch())
        {
            BattleState2.CreateInstance();
            transport = new NetFrameProcessor();
            var avatar = match.Player.battleAreaLogic.SelfChessPlayer!;
            var place = avatar.GetCurPos();
            Tell();
            match.Run(1);
            Assert.Equal(place, avatar.GetCurPos());
            Assert.DoesNotContain(BattleLogicHelper.PlayerList, player => player.IsEscape);
            Assert.All(match.Complaints, complaint => Assert.Contains("数据是空", complaint)); // an empty message is reported
        }
        Tell();

        void Tell()
        {
            var handlers = new CSTcpMsgCallbackDict();
            handlers.RegisterMsgCallback(transport);
            handlers.RegisterMsgCallback(BattleState2.Instance);
            Assert.All(news, msg => handlers.HandleMessage(msg));
            transport.Update();
        }
    }
}
