namespace Mirevo.Client.Tests.Economy;

/// <summary>What only a faulty table, a faulty server or a changed clock can cause.</summary>
[Collection(nameof(Game))]
public sealed class OddBagTests : IDisposable
{
    const uint Box = 3286, Board = 10501, PlainBoard = 10500;

    readonly LobbyGame _lobby = new();

    static BagDataMgr Bag => BagDataMgr.Instance;

    public void Dispose()
    {
        Util.Clock = TimeProvider.System;
        _lobby.Dispose();
    }

    [Fact]
    public void ABoxThatHoldsItselfOrNothingCanBeLookedInto()
    {
        var row = CfgDataMgr.Instance.GetPropInfoCfgInfo(Box)!;
        var pool = row.PoolId;
        CfgDataMgr.Instance.GetRandChestAwardByPoodId(pool)[0].AwardItem.Id = Box;
        UIHallRandomBox.OpenUI(GoodsData.Create(Box, 1));
        _lobby.Run(1);
        Assert.True(UIHallRandomBox.IsVisable);
        UIRandomBoxInfo.OpenUI(GoodsData.Create(Box, 1), 1);
        _lobby.Run(1);
        row.PoolId = 999;
        UIRandomBoxInfo.OpenUI(GoodsData.Create(Box, 1), 1);
        _lobby.Run(1);
        row.PoolId = pool;
        Assert.Empty(_lobby.Content.Complaints);
    }

    /// <summary>
    /// A trial that ends while the player is there gives way to another board. A device whose clock is set back meanwhile changes nothing
    /// for good.
    /// </summary>
    [Fact]
    public void TheLastSecondOfATrial()
    {
        var clock = new FakeClock();
        Util.Clock = clock;
        LobbyGame.Login(login =>
        {
            login.Items.Add([new CSDTItem { Id = PlainBoard, Count = 1 },
                new CSDTItem { Id = Board, Count = 1, SurviveTime = login.ServerTime + 100 }]);
            login.Base.Scene = Board;
        });
        foreach (var (seconds, board) in new[] { (99, Board), (-1000, Board), (1001, PlainBoard), (-1000, PlainBoard) })
        {
            clock.Advance(seconds);
            _lobby.Run(1);
            Assert.Equal(board, SelfPlayerInfo.PlayerInfo.SceneId);
        }
        Assert.True(Bag.IsGoodsUsing(PlainBoard));
    }
}
