namespace Mirevo.Desktop.Tests.Host;

[Collection(nameof(Game))]
public sealed class PictureBookTests : IDisposable
{
    readonly LobbyGame _lobby = new();

    public PictureBookTests() => ConfigManagerProcessor.LoadAllConfig();

    public void Dispose() => _lobby.Dispose();

    [Fact]
    public void EachTopicOfTheHelpHasAFilmAndTheFirstFollowsTheLast()
    {
        UIHallPicBook.OpenUI(AttachTab.UIPicOperation);
        _lobby.Run(1);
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

    /// <summary>One after the other, above the list that already shows the stars.</summary>
    [Fact]
    public void HeroesWithAllStarsArePresentedOnce()
    {
        BattleChessCardResManager.DestroyInstance(); // the lobby has asked for heroes already, before there were tables
        ChessCardResManager.DestroyInstance();
        uint[] heroes = [.. ChessCardResManager.Instance.HeroCards.Take(2).Select(static stars => stars[0].CardResId)];
        SelfPlayerInfo.ChessUnlockInfo.SetChessIdAndStar(new CSNtfPvpStatus { UnlockedChess = { [heroes[0]] = 3, [heroes[1]] = 3 } });
        UIHallPicBook.OpenUI(AttachTab.UIPicBookHero);
        _lobby.Run(1);
        var names = new List<string>();
        for (; UIPicShowChessPanel.HasInstance && names.Count < 5; _lobby.Run(1))
        {
            names.Add(UIPicShowChessPanel.Instance.heroNameText.Content);
            Assert.All(UIPicShowChessPanel.Instance.starObj, static star => Assert.True(star.ActiveSelf));
            UIPicShowChessPanel.Instance.ShowHero();
        }
        var wanted = heroes.Select(static hero => ChessCardResManager.Instance.GetResByCardId(hero, 1)!.LocalizedName);
        Assert.Equal(wanted.Order(), names.Order());
        Assert.True(UIHallPicBook.IsVisable);
        Assert.Equal([], ToPresent());

        static List<uint> ToPresent()
        {
            ChessCardResManager.Instance.GetAllChessCurLvAndMaxLv(out var heroes, out _, out _);
            return heroes;
        }
    }

    /// <summary>A red dot has led here, and the list is long.</summary>
    [Fact]
    public void TheListOfHeroesBeginsWhereSomethingIsNew()
    {
        BattleChessCardResManager.DestroyInstance();
        ChessCardResManager.DestroyInstance();
        var hero = ChessCardResManager.Instance.HeroCards.Last()[0].CardResId;
        SelfPlayerInfo.ChessUnlockInfo.SetChessIdAndStar(new CSNtfPvpStatus { UnlockedChess = { [hero] = 2 } });
        UIHallPicBook.OpenUI(AttachTab.UIPicBookHero);
        _lobby.Run(1);
        Assert.Single(UIHallPicBook.Instance.Node.GetAllBelow<UIHeroItem>(), static item => item.goRedPoint.ActiveInTree);
    }

    /// <summary>What isn't known isn't told.</summary>
    [Fact]
    public void ALineUpTellsWhatIsKnownOfIt()
    {
        var known = new RecommendBaseItem { createTime = 1_709_812_800_000, winRate = "55.5", thumbNum = 12, raceCount = "7", grade = "900" };
        Assert.Equal(["2024.3.7", "55.5%", "12", "7", "900"],
            Facts(known).Select(static fact => fact.Split(": ")[1]));
        Assert.All(Facts(new()), static fact => Assert.Equal("", fact));

        static string[] Facts(RecommendBaseItem lineUp) =>
            [lineUp.GetTime, lineUp.GetWinRateStr, lineUp.GetThumbNumStr, lineUp.GetRaceCountStr, lineUp.GetCupStrByGrade];
    }
}
