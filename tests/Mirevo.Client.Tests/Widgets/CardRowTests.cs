namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class CardRowTests : IDisposable
{
    readonly Stage stage = new();
    readonly UICardsInteractiveAnimCtrl row;

    public CardRowTests()
    {
        row = stage.Root.Add<UICardsInteractiveAnimCtrl>();
        (row.BindContent, row.AnimContent) = (Stage.Add("places", stage.Root, width: 900), Stage.Add("cards", stage.Root));
        row.BindContent.Add<RowLayout>().Spacing = 10;
        row.BindPoint = Stage.Add("place", stage.Root).Add<LayoutElement>();
        row.BindPoint.Node.SetActive(false);
    }

    public void Dispose() => stage.Dispose();

    UIBattleHeroCardElement Add(int? place)
    {
        var card = Stage.Add("card", stage.Root, width: 90).Add<UIBattleHeroCardElement>();
        if (place is { } x)
            card.Data = new UIChessData { Res = new ChessCardRes(), PosX = x };
        row.AddCurCtrlList(card);
        return card;
    }

    [Fact]
    public void CardsStandLikeTheirPiecesAndEmptyOnesFillTheGaps()
    {
        var (third, first, empty, beyond) = (Add(2), Add(0), Add(null), Add(7));
        row.FreshIndex();
        Assert.Equal(["Index:0", "Index:1", "Index:2"], new[] { first, empty, third }.Select(card => card.Node.Name));
        Assert.Null(beyond.BindPoint);
        Layout.Now(row.BindContent);
        stage.Game.Run(1, .2f);
        Assert.Equal(first.BindPoint!.Position.X + 100, empty.Node.Position.X, .01);
        Assert.Equal(empty.BindPoint!.Position, empty.Node.Position);
    }

    [Fact]
    public void DraggedCardFindsItsPlaceAndTheOthersGiveWay()
    {
        var (first, second) = (Add(0), Add(1));
        row.FreshIndex();
        stage.Game.Run(2, .2f);
        var before = second.Node.Position.X;
        var dragged = Stage.Add("dragged", stage.Root).Add<UIBattleHeroCardElement>();
        row.AddSortCard(dragged);
        row.SetCurSortCard(dragged.BindPoint!, 1);
        stage.Game.Run(1, .05f);
        Assert.InRange(second.Node.Position.X, before + 40, before + 60);
        row.RemoveSortCardBind(dragged);
        stage.Game.Run(3, .2f);
        Assert.Equal(before, second.Node.Position.X, .01);
    }
}
