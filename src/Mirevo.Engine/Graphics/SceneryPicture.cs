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

    Target? picture, strip;
    int unchanged;
    (Matrix4x4 Matrix, Lighting Lighting, ColorRamp Sky, Color Background, int Scenery) shown;

    /// <summary>It has taken its memory in this frame.</summary>
    public bool IsNew { get; private set; }

    /// <summary>
    /// False for one frame after the picture has changed its size: a new one only comes with the next, because the system takes its time to
    /// hand out the memory of both.
    /// </summary>
    public bool Follows(Target into)
    {
        if (picture == null || (picture.Width, picture.Height) == (into.Width, into.Height))
            return true;
        Free();
        return false;
    }

    /// <summary>When something about the scenery changed, the picture becomes the target that must be filled now.</summary>
    /// <returns>False when it is still right.</returns>
    public bool Begin(DrawView view, Target into, int layers, Color background)
    {
        var wanted = (view.Matrix, view.Lighting, RenderSettings.SkyColors, background, DrawList.World.SceneryState(layers));
        IsNew = picture == null;
        if (picture != null && shown == wanted)
        {
            unchanged++;
            return false;
        }
        unchanged = 0;
        picture ??= new Target(into.Width, into.Height) { Name = "scenery" };
        shown = wanted;
        Target.Use(picture);
        return true;
    }

    /// <summary>
    /// When nothing has moved for a while, the next strip becomes what must be filled now. It ends with <see cref="TakeStrip"/>.
    /// </summary>
    public bool BeginStrip()
    {
        if (unchanged is < RestingFrames or >= RestingFrames + Strips || 2 * Math.Max(picture!.Width, picture.Height) > Gpu.LargestTexture)
            return false;
        strip ??= new Target(2 * picture.Width, 2 * Rows) { Name = "scenery, a strip" };
        Target.Use(strip);
        Gpu.SetArea(new Rect(0, -2 * FirstRow, 2 * picture.Width, 2 * picture.Height), clipped: false);
        return true;
    }

    public void TakeStrip()
    {
        strip!.CopyToRows(picture!, FirstRow, Rows);
        if (unchanged == RestingFrames + Strips - 1)
            FreeStrip();
    }

    public void CopyTo(Target into) => picture!.CopyWhole(into);

    public void Free()
    {
        picture.DestroyNow();
        picture = null;
        FreeStrip();
    }

    /// <summary>Of a strip.</summary>
    int Rows => (picture!.Height + Strips - 1) / Strips;

    /// <summary>The last strip overlaps the one before where the height can't be divided.</summary>
    int FirstRow => Math.Min((unchanged - RestingFrames) * Rows, picture!.Height - Rows);

    void FreeStrip()
    {
        strip.DestroyNow();
        strip = null;
    }
}
