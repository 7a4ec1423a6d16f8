/*
 * Tests a row of cards in which every card follows a place of its own in a laid-out content node.
 * Add makes a card with or without a piece and hands it to the row; FreshIndex then sorts the
 * cards and gives them places. The cards move towards their places as frames run, so the tests let
 * time pass before they compare positions.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class CardRowTests : IDisposable
{
    readonly Stage _stage = new();
    readonly UICardsInteractiveAnimCtrl _row;

    public CardRowTests()
    {
        _row = _stage.Root.Add<UICardsInteractiveAnimCtrl>();
        (_row.BindContent, _row.AnimContent) = (Stage.Add("places", _stage.Root, width: 900), Stage.Add("cards", _stage.Root));
        _row.BindContent.Add<RowLayout>().Spacing = 10;
        _row.BindPoint = Stage.Add("place", _stage.Root).Add<LayoutElement>();
        _row.BindPoint.Node.SetActive(false);
    }

    public void Dispose() => _stage.Dispose();

    UIBattleHeroCardElement Add(int? place)
    {
        var card = Stage.Add("card", _stage.Root, width: 90).Add<UIBattleHeroCardElement>();
        // Without a place the card gets no Data and counts as an empty one.
        if (place is { } x)
            card.Data = new UIChessData { Res = new ChessCardRes(), PosX = x };
        _row.AddCurCtrlList(card);
        return card;
    }

    [Fact]
    public void CardsStandLikeTheirPiecesAndEmptyOnesFillTheGaps()
    {
        // Added out of order: 0 and 2 stand at their own index, the empty card fills index 1, and
        // 7 lies past this row of four cards, so it gets no place.
        var (third, first, empty, beyond) = (Add(2), Add(0), Add(null), Add(7));
        _row.FreshIndex();
        Assert.Equal(["Index:0", "Index:1", "Index:2"], new[] { first, empty, third }.Select(card => card.Node.Name));
        Assert.Null(beyond.BindPoint);
        // The places need their positions before the cards start to move towards them.
        Layout.Now(_row.BindContent);
        _stage.Game.Run(1, .2f);
        // A width of 90 and the spacing of 10 put neighbours 100 apart.
        Assert.Equal(first.BindPoint!.Position.X + 100, empty.Node.Position.X, .01);
        Assert.Equal(empty.BindPoint!.Position, empty.Node.Position);
    }

    [Fact]
    public void DraggedCardFindsItsPlaceAndTheOthersGiveWay()
    {
        var (first, second) = (Add(0), Add(1));
        _row.FreshIndex();
        // Lets the cards settle, so that the position noted next is one at rest.
        _stage.Game.Run(2, .2f);
        var before = second.Node.Position.X;
        var dragged = Stage.Add("dragged", _stage.Root).Add<UIBattleHeroCardElement>();
        _row.AddSortCard(dragged);
        _row.SetCurSortCard(dragged.BindPoint!, 1);
        _stage.Game.Run(1, .05f);
        // The dragged card at index 1 pushes the second one on by about 100; after .05 s it is
        // roughly halfway, which shows that it glides instead of jumping.
        Assert.InRange(second.Node.Position.X, before + 40, before + 60);
        _row.RemoveSortCardBind(dragged);
        _stage.Game.Run(3, .2f);
        Assert.Equal(before, second.Node.Position.X, .01);
    }
}
