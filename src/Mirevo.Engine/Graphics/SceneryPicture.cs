namespace Mirevo.Engine;

/// <summary>
/// Picture and depth of everything that stands still before one camera. Without a graphics card, copying it costs a tenth of
/// drawing it.
/// </summary>
sealed class SceneryPicture
{
    Target? picture;
    (Matrix4x4 Matrix, Lighting Lighting, ColorRamp Sky, Color Background, int Scenery) shown;

    /// <summary>When something about the scenery changed, the picture becomes the target that must be filled now.</summary>
    /// <returns>False when it is still right.</returns>
    public bool Begin(DrawView view, Target into, int layers, Color background)
    {
        var wanted = (view.Matrix, view.Lighting, RenderSettings.SkyColors, background, DrawList.World.SceneryState(layers));
        var fits = picture != null && (picture.Width, picture.Height) == (into.Width, into.Height);
        if (fits && shown == wanted) return false;
        if (!fits)
        {
            Free();
            picture = new Target(into.Width, into.Height) { Name = "scenery" };
        }
        shown = wanted;
        Target.Use(picture);
        return true;
    }

    public void CopyTo(Target into) => picture!.CopyWhole(into);

    public void Free()
    {
        picture.DestroyNow();
        picture = null;
    }
}
