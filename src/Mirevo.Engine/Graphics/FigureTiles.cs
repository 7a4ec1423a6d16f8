namespace Mirevo.Engine;

/// <summary>Finds out which parts of a picture figures touch, bone by bone.</summary>
static class FigureTiles
{
    /// <summary>Room for figures that give way, and for smooth edges in pixels.</summary>
    const float Swollen = 1.12f, Margin = 1.5f;

    public static void Find(DrawView view, List<SkinRenderer> figures, PictureTiles tiles)
    {
        tiles.Begin(view.Width, view.Height);
        foreach (var figure in figures)
            Touch(view, figure, tiles);
        tiles.End();
    }

    static void Touch(DrawView view, SkinRenderer figure, PictureTiles tiles)
    {
        var (hulls, bones, sway) = (figure.SharedMesh!.Hulls, figure.Bones, figure.Sway);
        var (outline, swollen) = (view.OutlineWidth(figure.Bounds), sway.IsIdentity ? 1 : Swollen);
        for (var i = 0; i < Math.Min(hulls.Length, bones.Length); i++)
        {
            var hull = hulls[i];
            if (hull.Radius <= 0)
                continue;
            var place = bones[i].Matrix * sway;
            var (from, to) = (ToPixels(view, Vector3.Transform(hull.From, place)), ToPixels(view, Vector3.Transform(hull.To, place)));
            var near = MathF.Min(from.Z, to.Z);
            if (near < view.Camera!.Near)
                continue;
            var scale = Vector3.Abs(bones[i].Scale);
            var thick = hull.Radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)) * swollen;
            var radius = (thick / near + outline) * view.ScreenScale * view.Height + Margin;
            var (start, way) = (from.AsVector2(), to.AsVector2() - from.AsVector2());
            var steps = 1 + (int)(way.Length() / radius);
            for (var step = 0; step <= steps; step++)
                tiles.Touch(start + way * step / steps, radius);
        }
    }

    /// <summary>Z is the distance.</summary>
    static Vector3 ToPixels(DrawView view, Vector3 point)
    {
        var clip = Vector4.Transform(new Vector4(point, 1), view.Matrix);
        return new Vector3((clip.X / clip.W + 1) / 2 * view.Width, (clip.Y / clip.W + 1) / 2 * view.Height, clip.W);
    }
}
