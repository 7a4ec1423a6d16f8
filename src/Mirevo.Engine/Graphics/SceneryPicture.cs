namespace Mirevo.Engine;

/// <summary>
/// Picture and depth of everything that stands still before one camera. Without a graphics card, copying it costs a tenth of
/// drawing it.
/// </summary>
sealed class SceneryPicture
{
    Target? picture;
    (Matrix4x4 Matrix, Lighting Lighting, ColorRamp Sky, Color Background, int Scenery) shown;

    /// <summary>Fills a target with the scenery, drawn anew only when something about it changed.</summary>
    /// <param name="drawSky">Empties the target and paints what is behind everything.</param>
    public void Draw(DrawView view, Target into, int layers, Color background, Action drawSky)
    {
        var wanted = (view.Matrix, view.Lighting, RenderSettings.SkyColors, background, DrawList.World.SceneryState(layers));
        if (picture == null || (picture.Width, picture.Height) != (into.Width, into.Height))
        {
            Free();
            picture = new Target(into.Width, into.Height) { Name = "scenery" };
            shown = default;
        }
        if (shown != wanted)
        {
            shown = wanted;
            Target.Use(picture);
            drawSky();
            DrawList.World.Draw(view, layers, DrawPart.Scenery);
        }
        picture.CopyTo(into, withDepth: true);
    }

    public void Free()
    {
        picture.DestroyNow();
        picture = null;
    }
}
