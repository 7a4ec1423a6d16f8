/*
 * Gives a canvas its turn among the things that a view draws. The view's questions about order and
 * visibility are answered from the canvas's own state and its root's, then Draw passes the painter
 * a matrix to clip space. Content and painter are created when first asked for, so a canvas that
 * never needed a painter has none to free.
 */
namespace Mirevo.Engine;

public sealed partial class Canvas : IDrawn
{
    CanvasPainter? _painter;
    double? _wokenAt;

    /// <summary>Place among canvases that are equal in everything else.</summary>
    internal int TreeOrder { get; set; }

    internal int SortRank => SortLayers.RankOf(_sortLayer);

    internal CanvasContent Content => field ??= new CanvasContent(this);

    internal CanvasPainter Painter => _painter ??= new CanvasPainter(Content);

    int IDrawn.Layer => Node.Layer;
    int IDrawn.SortRank => SortRank;
    int IDrawn.Queue => Shader.Blended;
    int IDrawn.TreeOrder => TreeOrder;

    bool IDrawn.IsSeenBy(DrawView view)
    {
        if (Surfaces.IsCovered(this))
            return false;
        return IsOverlay ? view.Camera == null : Mode == CanvasMode.World || ReferenceEquals(view.Camera, Camera);
    }

    float IDrawn.DistanceFrom(DrawView view) => RootCanvas._planeDistance;

    void IDrawn.Draw(DrawView view)
    {
        Painter.Draw(view, ToClip(view));
        TellOpened();
    }

    /// <summary>From its own space to what a view shows.</summary>
    internal Matrix4x4 ToClip(DrawView view)
        => IsOverlay ? Node.Matrix * Matrix4x4.CreateScale(new Vector3(2 / ScreenSize.X, 2 / ScreenSize.Y, 0)) : Node.Matrix * view.Matrix;

    /// <summary>
    /// The wake time is cleared once told, so only the first draw after waking sets LastOpened.
    /// </summary>
    internal void TellOpened()
    {
        if (_wokenAt is not { } start)
            return;
        UiStatistics.LastOpened = (Node.Name, Time.Real - start);
        _wokenAt = null;
    }

    /// <summary>For what is no window: its opening is not told.</summary>
    internal void OpenUncounted() => _wokenAt = null;

    protected override void HookFreed() => _painter?.Free();
}
