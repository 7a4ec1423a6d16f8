namespace Mirevo.Engine;

/// <summary>
/// Picture and depth of everything that stands still before one camera. Without a graphics card, copying it costs a tenth of
/// drawing it.
/// </summary>
sealed class SceneryPicture
{
    /// <summary>Frames without a change after which it is drawn once more, in twice its size: then its edges get smooth.</summary>
    const int RestingFrames = 8;

    Target? picture;
    int unchanged;
    (Matrix4x4 Matrix, Lighting Lighting, ColorRamp Sky, Color Background, int Scenery) shown;

    /// <summary>When something about the scenery changed, the picture becomes the target that must be filled now.</summary>
    /// <returns>False when it is still right.</returns>
    public bool Begin(DrawView view, Target into, int layers, Color background)
    {
        var wanted = (view.Matrix, view.Lighting, RenderSettings.SkyColors, background, DrawList.World.SceneryState(layers));
        var fits = picture != null && (picture.Width, picture.Height) == (into.Width, into.Height);
        if (fits && shown == wanted)
        {
            unchanged++;
            return false;
        }
        unchanged = 0;
        if (!fits)
        {
            Free();
            picture = new Target(into.Width, into.Height) { Name = "scenery" };
        }
        shown = wanted;
        Target.Use(picture);
        return true;
    }

    /// <summary>When nothing has moved for a while, gives a large target to draw the same into. It goes to <see cref="TakeLarge"/>.</summary>
    public Target? BeginLarge()
    {
        if (unchanged != RestingFrames || 2 * Math.Max(picture!.Width, picture.Height) > Gpu.LargestTexture) return null;
        var large = new Target(2 * picture.Width, 2 * picture.Height);
        Target.Use(large);
        return large;
    }

    public void TakeLarge(Target large)
    {
        large.CopyTo(picture);
        large.DestroyNow();
    }

    public void CopyTo(Target into) => picture!.CopyWhole(into);

    public void Free()
    {
        picture.DestroyNow();
        picture = null;
    }
}
