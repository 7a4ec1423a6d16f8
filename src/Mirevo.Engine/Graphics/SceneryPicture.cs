namespace Mirevo.Engine;

/// <summary>
/// Picture and depth of everything that stands still before one camera. Without a graphics card, copying it costs a tenth of
/// drawing it.
/// </summary>
sealed class SceneryPicture
{
    /// <summary>
    /// After so many frames without a change it is drawn once more, in twice its size: then its edges get smooth. One strip a frame,
    /// because all of it would be felt.
    /// </summary>
    const int RestingFrames = 8, Strips = 8;

    Target? _picture, _strip;
    int _unchanged;
    (Matrix4x4 Matrix, Lighting Lighting, ColorRamp Sky, Color Background, int Scenery) _shown;

    /// <summary>It has taken its memory in this frame.</summary>
    public bool IsNew { get; private set; }

    /// <summary>
    /// False for one frame after the picture has changed its size: a new one only comes with the next, because the system takes its time to
    /// hand out the memory of both.
    /// </summary>
    public bool Follows(Target into)
    {
        if (_picture == null || (_picture.Width, _picture.Height) == (into.Width, into.Height))
            return true;
        Free();
        return false;
    }

    /// <summary>When something about the scenery changed, the picture becomes the target that must be filled now.</summary>
    /// <returns>False when it is still right.</returns>
    public bool Begin(DrawView view, Target into, int layers, Color background)
    {
        var wanted = (view.Matrix, view.Lighting, RenderSettings.SkyColors, background, DrawList.World.SceneryState(layers));
        IsNew = _picture == null;
        if (_picture != null && _shown == wanted)
        {
            _unchanged++;
            return false;
        }
        _unchanged = 0;
        _picture ??= new Target(into.Width, into.Height) { Name = "scenery" };
        _shown = wanted;
        Target.Use(_picture);
        return true;
    }

    /// <summary>
    /// When nothing has moved for a while, the next strip becomes what must be filled now. It ends with <see cref="TakeStrip"/>.
    /// </summary>
    public bool BeginStrip()
    {
        if (_unchanged is < RestingFrames or >= RestingFrames + Strips
            || 2 * Math.Max(_picture!.Width, _picture.Height) > Gpu.LargestTexture)
            return false;
        _strip ??= new Target(2 * _picture.Width, 2 * Rows) { Name = "scenery, a strip" };
        Target.Use(_strip);
        Gpu.SetArea(new Rect(0, -2 * FirstRow, 2 * _picture.Width, 2 * _picture.Height), clipped: false);
        return true;
    }

    public void TakeStrip()
    {
        _strip!.CopyToRows(_picture!, FirstRow, Rows);
        if (_unchanged == RestingFrames + Strips - 1)
            FreeStrip();
    }

    public void CopyTo(Target into) => _picture!.CopyWhole(into);

    public void Free()
    {
        _picture.DestroyNow();
        _picture = null;
        FreeStrip();
    }

    /// <summary>Of a strip.</summary>
    int Rows => (_picture!.Height + Strips - 1) / Strips;

    /// <summary>The last strip overlaps the one before where the height can't be divided.</summary>
    int FirstRow => Math.Min((_unchanged - RestingFrames) * Rows, _picture!.Height - Rows);

    void FreeStrip()
    {
        _strip.DestroyNow();
        _strip = null;
    }
}
