/*
 * Shows a carousel with dots and a book of three leaves with its own marker. Each view reports a
 * change of page to its marker, and the steps move the views or switch their automatic turning.
 */
namespace Mirevo.Desktop;

sealed class PagesPage : GalleryPage
{
    const int Leaves = 3;

    protected override void Fill()
    {
        var carousel = Link.Get("Carousel")!.Get<ScrollViewPage>()!;
        var dots = Link.GetComponent<PagePoint>("Dots")!;
        // The link runs both ways: a dot moves the carousel, and the callback set next lets the
        // carousel update the dots.
        dots.InitUI(carousel.CellCount, carousel.MoveToIndex);
        carousel.SetChangeCallback(dots.RefreshInfo);

        var book = Link.Get("Book")!.Get<ScrollRectHorizontalPage>()!;
        var leaf = Link.GetComponent<CarouselPoint>("Leaf")!;
        leaf.InitUI(Leaves);
        book.SetParam(Leaves, autoPlay: false, intervalTime: 2, startIndex: 1, endIndex: -1, leaf.RefreshInfo);
        book.CurrentIndex = 1;

        // Wraps from the last cell to the first.
        Step("Next", () => carousel.MoveToIndex((carousel.CurrentIndex + 1) % carousel.CellCount));
        Step("Third", () => carousel.MoveToIndex(2));
        Step("Stand still", () => carousel.mAutoLoop = false);
        Step("Turn the leaf", () => book.AutoMove(isPlayForward: true));
        Step("Read aloud", () => book.AutoPlay = true);
    }
}
