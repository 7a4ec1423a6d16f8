namespace Mirevo.Desktop.Tests.Host;

[Collection(nameof(Game))]
public sealed class PictureBookTests : IDisposable
{
    readonly LobbyGame lobby = new();

    public PictureBookTests() => ConfigManagerProcessor.LoadAllConfig();

    public void Dispose() => lobby.Dispose();

    [Fact]
    public void EachTopicOfTheHelpHasAFilmAndTheFirstFollowsTheLast()
    {
        UIHallPicBook.OpenUI(AttachTab.UIPicOperation);
        lobby.Run(1);
        var help = UIHallPicBook.Instance.Node.GetBelow<UIPicOperation>()!;
        var titles = new List<string>();
        for (var topic = 0; topic <= OperationTab.OperationShareChess; topic++)
        {
            Assert.True(help.Film.Length > 0, help.textTitle.Content);
            titles.Add(help.textTitle.Content);
            help.OnStep(1);
        }
        Assert.Equal(titles.Distinct(), titles);
        Assert.Equal(titles[0], help.textTitle.Content);
    }

    [Fact]
    public void AModeIsOnlyChosenWithTheLastButton()
    {
        List<PVPMODE> chosen = [];
        UIPicChoosePanel.OpenUI(PVPMODE.TeamBattle, chosen.Add);
        UIPicChoosePanel.Instance.OnRestClick();
        UIPicChoosePanel.Instance.Close();
        Assert.Empty(chosen);
        UIPicChoosePanel.OpenUI(PVPMODE.TeamBattle, chosen.Add);
        UIPicChoosePanel.Instance.ShowBtn(PVPMODE.MirevoRank);
        UIPicChoosePanel.Instance.OnSureClick();
        Assert.Equal([PVPMODE.MirevoRank], chosen);
        Assert.False(UIPicChoosePanel.HasInstance);
    }

    /// <summary>What isn't known isn't told.</summary>
    [Fact]
    public void ALineUpTellsWhatIsKnownOfIt()
    {
        var known = new RecommendBaseItem { createTime = 1_709_812_800_000, winRate = "55.5", thumbNum = 12, raceCount = "7", grade = "900" };
        Assert.Equal(["2024.3.7", "55.5%", "12", "7", "900"],
            Facts(known).Select(static fact => fact.Split(':')[1]));
        Assert.All(Facts(new()), static fact => Assert.Equal("", fact));

        static string[] Facts(RecommendBaseItem lineUp) =>
            [lineUp.GetTime, lineUp.GetWinRateStr, lineUp.GetThumbNumStr, lineUp.GetRaceCountStr, lineUp.GetCupStrByGrade];
    }
}
