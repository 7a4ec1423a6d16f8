namespace Mirevo.Desktop.Tests.Battle;

[Collection(nameof(Battle))]
public class LineUpWidgetTests
{
    [Fact]
    public void PiecesAndSynergiesTakePressesOnlyIfSomebodyListens()
    {
        using var match = new ShownMatch("match");
        var (piece, synergy) = BookSamples.ShowRow();

        Assert.Equal([false, true, false], piece.StarPoint.Children.Select(star => star.ActiveSelf));
        Assert.Equal([true, true, false], synergy.listPic.Select(mark => mark.Node.ActiveSelf));
        foreach (var (widget, frame) in new (Component, Image)[] { (piece, piece.picChoose), (synergy, synergy.picChoose) })
        {
            Assert.False(frame.Node.ActiveSelf);
            widget.Get<Button>()!.OnClick.Invoke();
            Assert.True(frame.Node.ActiveSelf);
        }
        piece.UpdateEmptyGraphic(null);
        Assert.DoesNotContain(piece.Node.GetAllBelow<Graphic>(), graphic => graphic.HitTarget);
        piece.Node.LocalScale = new Vector3(.8f);
        piece.SetOriginalStar();
        Assert.Equal(1.2f, piece.StarPoint.LocalScale.X, .001f);
    }
}
