namespace Mirevo.Client.Tests.Economy;

[Collection(nameof(Game))]
public sealed class PassCardsTests : IDisposable
{
    readonly GameContent content = new();
    readonly UIBuyAnimation cards;

    public PassCardsTests()
    {
        cards = new RectNode("cards").Add<UIBuyAnimation>();
        cards.MaskCanvas = new RectNode("mask").Add<Canvas>();
        cards.Tabs = [.. Enumerable.Range(0, 4).Select(i => new RectNode($"{i}"))];
        foreach (var card in cards.Tabs)
            card.SetParent(cards.Node, keepWorld: false);
        cards.Tabs[3].SetActive(false);
    }

    public void Dispose()
    {
        Tween.KillAll();
        content.Dispose();
    }

    [Fact]
    public void OthersLieAtBothSidesOfTheFrontCard()
    {
        cards.Open(order: 0, select: 1);
        Assert.Equal([new Vector2(-500, -200), default, new Vector2(500, -200)], cards.Tabs[..3].Select(card => card.AnchoredPosition));
    }

    [Fact]
    public void OnlyAnotherVisibleCardCanComeToTheFront()
    {
        cards.Open(order: 0, select: 0);
        Assert.Equal([false, false, false, false, true, true], ((int[])[-1, 0, 3, 4, 2, 0]).Select(cards.JumpTo));
    }
}
