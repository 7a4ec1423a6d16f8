/*
 * Checks that PageColumn limits the width of its parts to Most and keeps them centred while their
 * page changes size.
 */
namespace Mirevo.Client.Tests.UI;

[Collection(nameof(Game))]
public sealed class PageColumnTests : IDisposable
{
    readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>Also when the window changes its size while the page is open.</summary>
    [Fact]
    public void PagesStayTogetherOnWideWindows()
    {
        var page = new RectNode("page") { SizeDelta = new Vector2(1800, 750) };
        var parts = new RectNode("parts", page);
        parts.Fill();
        parts.Add<PageColumn>().Most = 1334;
        foreach (var (width, expected) in new[] { (1900f, 1334f), (1334, 1334), (1200, 1200), (1800, 1334) })
        {
            page.SizeDelta = new Vector2(width, 750);
            // Both sides give way alike: at 1900 the offsets are 283 and -283, since 1900 - 1334 =
            // 566, and the middle stays at 950.
            var middle = (parts.OffsetMin.X + width + parts.OffsetMax.X) / 2;
            Assert.Equal((expected, 750, width / 2), (parts.Rect.Width, parts.Rect.Height, middle));
        }
    }
}
