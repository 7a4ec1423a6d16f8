namespace Mirevo.Desktop.Tests.Battle;

[Collection(nameof(Game))]
public class LoadingScreenTests
{
    /// <summary>Nobody waits for a picture here, and none counts as seen before it was.</summary>
    [Fact]
    public void TheServersPictureIsShownOnceItIsHere()
    {
        using var lobby = new LobbyGame(static login => login.Ads = new()
        {
            Data = { new CSDTAds { Id = 2, Name = "late.png", StartTime = 1, EndTime = long.MaxValue },
                new CSDTAds { Id = 1, Name = "tea.png", StartTime = 1, EndTime = long.MaxValue } },
        });
        Utility.SafeWriteAllBytes(NetPictures.FileOf(Util.ProcessLagUrl("tea.png")), new Picture(80, 50).ToPng());
        foreach (var isThere in new[] { false, true })
        {
            new LoadingSamples().All[nameof(UIBattleLoading)]();
            lobby.Run(.5f);
            Assert.Equal((isThere, isThere),
                (UIBattleLoading.Instance.MapPicture.Node.ActiveInTree, UIBattleLoading.Instance.MapPicture.Texture != null));
            UIBattleLoading.DestroyInstance();
        }
        HallConnector.Instance.Network.Pretend(CSMsgID.RspIncreaseAdShowCount, new CSRspIncAdShowCount { Count = 7 });
        Assert.Equal((0, 7), (SelfPlayerInfo.ADSImageDatas[0].ShowCount, SelfPlayerInfo.ADSImageDatas[1].ShowCount));
    }

    /// <summary>They seem to load at a pace of their own, and are ready when the person nearly is.</summary>
    [Fact]
    public void ComputersFollowAPerson()
    {
        using var lobby = new LobbyGame();
        new LoadingSamples().All[nameof(UIBattleLoading)]();
        var players = BattleLoadingState2.Instance.PlayerList.ConvertAll(static player => player.Data);
        players[0].IsComputer = false; // the own player
        var person = players[0].id;
        lobby.Run(1);
        var screen = UIBattleLoading.Instance;
        foreach (var player in players)
            screen.UpdateProgress(player.id, 0);

        BattleLoadingState2.Instance.Progress = 90; // known here long before the server tells of it
        screen.UpdateComputerProgress(person + 1, 90);
        Assert.All(Shown(), static progress => Assert.Equal(0u, progress));
        screen.UpdateComputerProgress(person, 10);
        Assert.All(Shown(), static progress => Assert.True(progress < 50));
        Assert.Contains(Shown(), static progress => progress > 0);
        screen.UpdateComputerProgress(person, 90);
        Assert.All(Shown(), static progress => Assert.Equal(100u, progress));

        IEnumerable<uint> Shown() =>
            screen.PlayerNode.GetAllBelow<UIBattleLoadingPlayerIcon>().Where(icon => icon.PlayerData!.id != person)
                .Select(static icon => icon.ProgressValue);
    }
}
