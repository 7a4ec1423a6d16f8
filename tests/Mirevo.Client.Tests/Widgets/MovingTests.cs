/*
 * Checks the tweens for rows, fades and scroll lists, and the sprite animation. The tests start a
 * movement on a staged node, run frames of known length and compare the place, alpha or sprite
 * with the time that has passed. Several start a second movement before the first has ended, since
 * replacing a running one must neither leave it half done nor report its end.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class MovingTests : IDisposable
{
    readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void RowComesInFromTheSide()
    {
        var row = Stage.Add("row", _stage.Root, x: 20, y: 30);
        var group = row.Add<CanvasGroup>();
        var ended = 0;
        void Enter()
        {
            UITweenAlphaCanvasGroup.Play(row, 0, 1, .5f, playOnce: true, action: () => ended++);
            UITweenMove.Play(row, 100, .5f, moveType: MoveType.Left, playOnce: true);
            // The pushed move decides where the row begins: 300 to the right of its own place at
            // 20, hence 320.
            UITweenMove.Play(row, 300, .5f, moveType: MoveType.Right, playOnce: true, isPush: true);
        }
        Enter();
        _stage.Game.Run();
        Assert.Equal((320f, 0f), (row.AnchoredPosition.X, group.Alpha));
        _stage.Game.Run(3, .1f);
        // The second start comes after .3 of .5 seconds. The row must begin at 320 again and end
        // at 20, so its own place may not be taken from where it is now. The first fade was cut
        // off, which leaves one report.
        Enter(); // a list that fills its rows again while they still come
        _stage.Game.Run();
        Assert.Equal((320f, 0f), (row.AnchoredPosition.X, group.Alpha));
        _stage.Game.Run(6, .1f);
        Assert.Equal((20f, 1f, 1), (row.AnchoredPosition.X, group.Alpha, ended));
    }

    [Fact]
    public void HiddenFadeLeavesNothingHalfSeen()
    {
        var row = Stage.Add("row", _stage.Root);
        row.Add<CanvasGroup>();
        UITweenAlphaCanvasGroup.Play(row, 0, 1, 1, loopType: LoopKind.Yoyo);
        _stage.Game.Run(3, .1f);
        Assert.InRange(row.Get<CanvasGroup>()!.Alpha, .01f, .9f);
        // Hiding the row sets the fade to its end value, and showing it again does not resume it.
        row.SetActive(false);
        Assert.Equal(1, row.Get<CanvasGroup>()!.Alpha);
        row.SetActive(true);
        _stage.Game.Run(3, .1f);
        Assert.Equal(1, row.Get<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void ListTurnsRoundToItsNewPlace()
    {
        var view = Stage.Add("view", _stage.Root).Add<ScrollView>();
        (view.Content, view.Viewport, view.Movement) =
            (Stage.Add("content", view.Node, height: 1100), view.RectNode, ScrollMovement.Clamped);
        var told = "";
        UITweenScrollRect.Stop(view);
        view.NormalizedPosition = Vector2.One;
        UITweenScrollRect.Begin(view, Vector2.Zero, 1, () => told += "a");
        _stage.Game.Run(5, .1f);
        // This replaces the turn that is half done, so "a" is not told.
        UITweenScrollRect.Begin(view, Vector2.One, .2f, () => told += "b");
        _stage.Game.Run(5, .1f);
        Assert.Equal(("b", 1f), (told, view.NormalizedPosition.Y));
        UITweenScrollRect.Begin(view, Vector2.Zero, .2f, () => told += "c");
        _stage.Game.Run(5, .1f);
        Assert.Equal(("bc", 0f), (told, view.NormalizedPosition.Y));
        // Without a list there is nothing to move, and the result is null.
        Assert.Null(UITweenScrollRect.Begin(null, Vector2.Zero, 1));
    }

    [Fact]
    public void FramesFollowEachOther()
    {
        var image = Stage.Add("image", _stage.Root).Add<Image>();
        // The widths 1, 2 and 3 tell the sprites apart by the size of the image.
        var sprites = Enumerable.Range(0, 3).Select(size => new Sprite(new Texture(new Picture(size + 1, 4)))).ToArray();
        var frames = image.Node.Add<SpriteAnim>();
        (frames.FrameImage, frames.Sprites, frames.AnimTime) = (image, [sprites[0], null, sprites[1], sprites[2]], 0);
        frames.Ratio = 1;
        Assert.Equal((sprites[2], 3f), (image.Sprite, image.RectNode.Size.X));
        frames.AnimTime = 1;
        // Four frames share one second, .25 each. The clock reads .1, then .3 in the null frame
        // that turns the image off, then .55, and 1.05 after the last run, which is the first
        // frame again.
        _stage.Game.Run(1, .1f);
        Assert.Same(sprites[0], image.Sprite);
        _stage.Game.Run(1, .2f);
        Assert.False(image.Enabled);
        _stage.Game.Run(1, .25f);
        Assert.True(image.Enabled);
        _stage.Game.Run(2, .25f);
        Assert.Same(sprites[0], image.Sprite);
    }
}
