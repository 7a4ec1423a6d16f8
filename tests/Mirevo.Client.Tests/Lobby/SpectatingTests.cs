namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public sealed class SpectatingTests
{
    /// <summary>Cards are used again for other matches.</summary>
    [Fact]
    public void AnAnnouncedMatchShowsItsOwnPicture()
    {
        using var lobby = new LobbyGame();
        new SpectatingSamples().All[nameof(UIHallSpectator) + "-cups"]();
        lobby.Run(1);
        var card = UIHallSpectator.Instance.Node.GetBelow<UIHallSpectatorTournament>()!.bigshow;
        foreach (var (id, picture) in ((ulong, string)[])[(1, "Final.png"), (2, ""), (1, "Final.png"),
            (3, "https://example.invalid/Final.png")])
        {
            SpectatorMgr.Instance.thirdPvpInfos[id].BigPic = picture;
            Utility.SafeWriteAllBytes(NetPictures.FileOf("Final.png"), new Picture(80, 50).ToPng());
            Utility.SafeWriteAllBytes(NetPictures.FileOfUrl("https://example.invalid/Final.png"), new Picture(80, 50).ToPng());
            card.InitUI(new SpectatorData(new() { PvpId = id + 100, ThirdPvpID = id, PlayerInfo = new() { Id = "1" } }, ""));
            Assert.Equal((id, id == 1), (id, card.Picture.Node.ActiveInTree));
        }
    }
}
