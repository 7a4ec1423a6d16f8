namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public sealed class LineUpBookTests : IDisposable
{
    readonly OnlineGame _game = new(withConfig: true);

    public LineUpBookTests()
    {
        ConfigManagerProcessor.LoadAllConfig();
        _game.EnterLobby();
    }

    static FormationRecommendManager Advice => FormationRecommendManager.Instance;

    static UIPicChessLineUp Book => UIHallPicBook.Instance.Node.GetBelow<UIPicChessLineUp>()!;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AMarkedLineUpStandsWithThePlayersOwnUntilTheMarkIsGone()
    {
        Open(AttachTab.UIPicRecommendOfficial);
        _game.Until(() => Rows<UIPicRecommendOfficialItem>().Count > 0);
        var row = Rows<UIPicRecommendOfficialItem>()[0];
        var id = Advice.ListRecommendOfficial[0].id;
        row.Actions.OnStarClick();
        _game.Until(() => Advice.ListRecommendGetCollection.Count == 1);
        row.Actions.OnRecommendClick();
        _game.Until(() => Advice.RecommendSet == id);

        Book.ShowPicUI(AttachTab.UIPicRecommendGetCollection);
        _game.After(.1f);
        var marked = Assert.Single(Rows<UIPicRecommendGetCollectionItem>());
        Assert.Equal(Localization.GetText("Recommend_UIButtom_01"), marked.Actions.textTJ.Content);
        _game.After(1);
        marked.Actions.OnStarClick();
        _game.Until(() => Advice.ListRecommendCollect.Count == 0);
        _game.After(.1f);
        Assert.Empty(Rows<UIPicRecommendGetCollectionItem>());
        Assert.True(Page<UIPicRecommendGetCollection>().goNothing.ActiveSelf);
    }

    [Fact]
    public void FromALineUpOneGoesBackToTheListItStandsIn()
    {
        Open(AttachTab.UIPicRecommendOfficial);
        _game.Until(() => Rows<UIPicRecommendOfficialItem>().Count > 0);
        Rows<UIPicRecommendOfficialItem>()[0].OnBtnClick();
        Assert.True(Page<UIPicRecommendStrategy>().IsShow);
        Book.buttonCombination.OnClick();
        Assert.True(Page<UIPicRecommendOfficial>().IsShow);

        Page<UIPicRecommendOfficial>().OnDropClick();
        UIPicDropPanel.Instance.OnDropClick(AttachTab.UIPicRecommendWeek);
        Assert.True(Page<UIPicRecommendWeek>().IsShow);
        Assert.False(UIPicDropPanel.HasInstance);
        Book.buttonLineUp.OnClick();
        Assert.True(Page<UIPicFormationRecommend>().IsShow);
        Assert.False(Book.buttonCombination.Node.ActiveSelf);
    }

    /// <summary>A list that stays as long as it was is asked for every 100 seconds.</summary>
    [Fact]
    public void ListsAreFetchedAgainAfterTheyHaveGrownOrAged()
    {
        var answers = 0;
        Advice.UpdateRecommendOfficial.Add(() => answers++);
        foreach (var (wait, expected) in new[] { (0f, 1), (1, 2), (1, 2), (100, 3) })
        {
            _game.After(wait);
            Advice.ReqRecommendOfficial();
            _game.Settle();
            Assert.Equal(expected, answers);
        }
        Advice.Clear();
        Assert.Empty(Advice.ListRecommendOfficial);
    }

    /// <summary>Whoever marks a line-up or looks at it goes on where he was.</summary>
    [Fact]
    public void AListKeepsItsPlace()
    {
        Open(AttachTab.UIPicRecommendOfficial);
        _game.Until(() => Rows<UIPicRecommendOfficialItem>().Count > 0);
        _game.After(.1f);
        var scroll = Page<UIPicRecommendOfficial>().ScrollView.ScrollView!;
        Assert.Equal(1, scroll.VerticalPosition);
        scroll.VerticalPosition = 0;
        _game.After(.1f);
        var row = Rows<UIPicRecommendOfficialItem>()[^1];
        row.Actions.OnStarClick();
        _game.Until(() => Advice.ListRecommendGetCollection.Count == 1);
        row.OnBtnClick();
        Book.buttonCombination.OnClick();
        _game.After(.1f);
        Assert.Equal(0, scroll.VerticalPosition);
    }

    [Fact]
    public void AListIsCalledEmptyOnceTheServerHasSaidSo()
    {
        Open(AttachTab.UIPicChessLineUp);
        Assert.False(Advice.IsAsking);
        Book.ShowPicUI(AttachTab.UIPicRecommendHistory);
        var list = Page<UIPicRecommendHistory>();
        Assert.False(list.goNothing.ActiveSelf);
        _game.Until(() => !Advice.IsAsking);
        _game.After(.1f);
        Assert.True(list.goNothing.ActiveSelf);
    }

    /// <summary>A match asks for the one that was chosen in the lobby, to mark its cards.</summary>
    [Fact]
    public void ALineUpIsAskedForAgainAfterALostLink()
    {
        Advice.ReqRecommendOfficial();
        _game.Until(() => Advice.ListRecommendOfficial.Count > 0);
        var id = Advice.ListRecommendOfficial[0].id;
        Advice.Clear();
        _game.StopServer();
        Assert.Null(Advice.GetRecommendByID(id));
        _game.After(10);
        _game.StartServer();
        _game.RunUntil(() => Advice.GetRecommendByID(id) != null);
    }

    [Fact]
    public void WhatSuitsAHeroIsAskedForAgainAfterALostLink()
    {
        Open(AttachTab.UIPicRecommendOfficial);
        _game.Until(() => Rows<UIPicRecommendOfficialItem>().Count > 0);
        _game.StopServer();
        Rows<UIPicRecommendOfficialItem>()[0].OnBtnClick();
        _game.After(10);
        var hero = Page<UIPicBookStrategyHero>();
        Assert.False(hero.Items.goItems.ActiveSelf);
        _game.StartServer();
        _game.RunUntil(() => _game.Hall.State == HallConnector.ConnectionState.Online);
        var lineUp = Page<UIPicRecommendStrategy>();
        lineUp.UpdateAllPicHero(lineUp.ContentSimple.Node.GetBelow<UIHeroSimpleIconElementPic>()!);
        _game.RunUntil(() => hero.Items.goItems.ActiveSelf);
    }

    /// <summary>A page may open while a mark is still on its way.</summary>
    [Fact]
    public void AMarkedLineUpIsListedOnce()
    {
        Advice.ReqRecommendOfficial();
        _game.Until(() => Advice.ListRecommendOfficial.Count > 0);
        Advice.ListRecommendCollect.Add(Advice.ListRecommendOfficial[0].id);
        for (var time = 0; time < 2; time++)
            Advice.ReqRecommendGetCollection(Advice.ListRecommendCollect);
        _game.Settle();
        Assert.Single(Advice.ListRecommendGetCollection);
    }

    void Open(uint page)
    {
        UIHallPicBook.OpenUI(page);
        _game.Until(() => UIHallPicBook.IsVisable);
        _game.After(.1f);
    }

    static List<T> Rows<T>() where T : LineUpRow => [.. Book.Node.GetAllBelow<T>()];

    static T Page<T>() where T : UIAttach => Book.Node.GetBelow<T>(includeInactive: true)!;
}
