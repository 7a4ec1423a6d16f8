/*
 * Checks the notice that follows an item update from the server, and the bag after it. Tell hands
 * the update to the network as if it had arrived, and the text is then read from the nodes of
 * UIPopupRules.
 */
namespace Mirevo.Client.Tests.Economy;

[Collection(nameof(Game))]
public sealed class BagNoticeTests : IDisposable
{
    const uint Candy = 1000, Frame = 13005, Unknown = 4_000_000_000;

    readonly LobbyGame _lobby = new();

    public void Dispose() => _lobby.Dispose();

    /// <summary>Each thing on a line of its own. What the player never had isn't taken, nor told.</summary>
    [Fact]
    public void ThePlayerReadsWhatCameAndWent()
    {
        LobbyGame.Login();
        // The frame isn't owned and the candy has no count, which means 0, so there is nothing to
        // tell.
        Tell(new CSNtfUpdateItem { Consumes = { new Consume { Id = Frame, Count = 1 }, new Consume { Id = Candy } } });
        Assert.False(UIPopupRules.HasInstance);
        Tell(new CSNtfUpdateItem
        {
            Awards = { new Award { Id = Frame, Count = 2 }, new Award { Id = Unknown, Count = 1 }, new Award { Id = Candy, Count = 1500 } },
            Consumes = { new Consume { Id = Frame, Count = 1 } },
        });
        _lobby.Run(1);
        var lines = UIPopupRules.Instance.Node.GetAllBelow<Text>().SelectMany(text => text.Content.Split('\n')).ToList();
        // Awards come first, without the unknown one, then what was consumed. The bag had no frame
        // before, so the final "*1" and the remaining 2 - 1 = 1 need the awards to be booked
        // before the consumption.
        Assert.Equal(["*2", "*1,500", "*1"], lines.Where(line => line.Contains('*')).Select(line => line.Split(' ')[^1]));
        Assert.Equal(1, BagDataMgr.Instance.GetGoodsCount(Frame));
    }

    static void Tell(CSNtfUpdateItem update) => HallConnector.Instance.Network.Pretend(CSMsgID.NtfUpdateItem, update);
}
