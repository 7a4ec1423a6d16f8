namespace Mirevo.Client.Tests.Economy;

[Collection(nameof(Game))]
public sealed class PassCardsTests : IDisposable
{
    readonly GameContent _content = new();
    readonly UIBuyAnimation _cards;

    public PassCardsTests()
    {
        _cards = new RectNode("cards").Add<UIBuyAnimation>();
        _cards.MaskCanvas = new RectNode("mask").Add<Canvas>();
        _cards.Tabs = [.. Enumerable.Range(0, 4).Select(i => new RectNode($"{i}"))];
        foreach (var card in _cards.Tabs)
            card.SetParent(_cards.Node, keepWorld: false);
        _cards.Tabs[3].SetActive(false);
    }

    public void Dispose()
    {
        Tween.KillAll();
        _content.Dispose();
    }

    [Fact]
    public void OthersLieAtBothSidesOfTheFrontCard()
    {
        _cards.Open(order: 0, select: 1);
        Assert.Equal([new Vector2(-500, -200), default, new Vector2(500, -200)], _cards.Tabs[..3].Select(card => card.AnchoredPosition));
    }

    [Fact]
    public void OnlyAnotherVisibleCardCanComeToTheFront()
    {
        _cards.Open(order: 0, select: 0);
        Assert.Equal([false, false, false, false, true, true], ((int[])[-1, 0, 3, 4, 2, 0]).Select(_cards.JumpTo));
    }
}
