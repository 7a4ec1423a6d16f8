namespace Mirevo.Desktop.Tests.Host;

[Collection(nameof(Game))]
public class ResultRowTests
{
    /// <summary>Some maps are played for something else than candy. The server tells only after the page has opened.</summary>
    [Fact]
    public void APrizeIsCountedInItsOwnCurrency()
    {
        const uint Donut = 1001;
        using var lobby = new LobbyGame();
        ConfigManagerProcessor.LoadAllConfig();
        var own = SelfPlayerInfo.PlayerInfo;
        var status = ResultSamples.Status(PVPMODE.Mirevo, 1);
        var page = UICombatSettlementOne.OpenUI(UIHallMain.Instance.Node)!;
        page.InitUI(PvpCombatSettlement.CreatPvpCombatSettlement(own, status, [.. status.CampResult.Camp]));
        lobby.Run(.3f); // one row after each picture
        var rows = page.Node.GetAllBelow<UIPlayerCombatSettlement>();
        PvpStatusManager.Instance.ReqSettleMentAwards(status.PvpId, []);
        HallConnector.Instance.Network.Pretend(CSMsgID.RspGetEvalAward, new CSRspGetEvalAward
        {
            TotalJackpot = new() { Awards = { new Award { Id = Donut, Count = 100 } } },
            PvpIncomes = { [own.UserId] = new() { Awards = { new Award { Id = Donut, Count = 40 } } } },
        });
        lobby.Run(.1f);
        var row = rows.Single(row => row.Own.ActiveSelf);
        Assert.Equal("40", row.TxtAward.Content);
        Assert.Equal(GoodsData.Create(Donut, 1)!.GetSpriteName(eSpriteSizeType.Null), row.AwardIcon.Sprite?.Name);
        Assert.Equal("--", rows.First(row => row.Node.ActiveSelf && !row.Own.ActiveSelf).TxtState.Content);
    }

    /// <summary>The poster would say that the player has won what is a friend's.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void OnlyOwnFirstWinsAreShownOff(uint ownRank, bool isOwn)
    {
        using var lobby = new LobbyGame();
        ConfigManagerProcessor.LoadAllConfig();
        var status = ResultSamples.Status(PVPMODE.NewPlayer, ownRank);
        var winner = status.CampResult.Camp.Single(camp => camp.Rank == 0).PlayerStat[0].Id;
        UICombatSettlementPve.pvpCombatSettlement = PvpCombatSettlement.CreatData(
            new PvpHistoryData { Mode = PVPMODE.NewPlayer, CampResult = status.CampResult }, new PlayerInfo { UserId = winner });
        var page = UICombatSettlementPve.OpenUI(UIHallMain.Instance.Node)!;
        page.InitUI();
        Assert.Equal(isOwn, page.BtnFlaunt.ActiveSelf);
        Assert.Equal(isOwn, page.TxtLine.Content != "");
    }
}
