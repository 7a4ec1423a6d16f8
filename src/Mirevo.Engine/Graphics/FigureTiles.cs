namespace Mirevo.Engine;

/// <summary>The parts of a picture that figures touch: without a graphics card pixels are what costs time.</summary>
sealed class FigureTiles
{
    const int Side = 16;

    /// <summary>Room for figures that give way, and for smooth edges in pixels.</summary>
    const float Swollen = 1.12f, Margin = 1.5f;

    readonly QuadBatch quads = new();
    readonly DrawView flat = new();
    bool[] touched = [];
    int width, height, columns, rows;

    public bool IsEmpty => quads.Count == 0;

    public void Find(DrawView view, List<SkinRenderer> figures)
    {
        (width, height) = (view.Width, view.Height);
        (columns, rows) = ((width + Side - 1) / Side, (height + Side - 1) / Side);
        if (touched.Length != columns * rows) touched = new bool[columns * rows];
        else Array.Clear(touched);
        foreach (var figure in figures) Touch(view, figure);
        Collect();
    }

    /// <summary>Draws all of them flat, into a picture of this or another size.</summary>
    public void Draw(Target into, Material material)
    {
        flat.Begin(null, into.Width, into.Height, Matrix4x4.Identity, Lighting.None);
        quads.Draw(flat, material);
    }

    void Touch(DrawView view, SkinRenderer figure)
    {
        var (hulls, bones, sway) = (figure.SharedMesh!.Hulls, figure.Bones, figure.Sway);
        var (outline, swollen) = (view.OutlineWidth(figure.Bounds), sway.IsIdentity ? 1 : Swollen);
        for (var i = 0; i < Math.Min(hulls.Length, bones.Length); i++)
        {
            var hull = hulls[i];
            if (hull.Radius <= 0) continue;
            var place = bones[i].Matrix * sway;
            var (from, to) = (ToPixels(view, Vector3.Transform(hull.From, place)), ToPixels(view, Vector3.Transform(hull.To, place)));
            var near = MathF.Min(from.Z, to.Z);
            if (near < view.Camera!.Near) continue;
            var scale = Vector3.Abs(bones[i].Scale);
            var thick = hull.Radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)) * swollen;
            var radius = (thick / near + outline) * view.ScreenScale * height + Margin;
            var steps = 1 + (int)(new Vector2(to.X - from.X, to.Y - from.Y).Length() / radius);
            for (var step = 0; step <= steps; step++) Touch(Vector3.Lerp(from, to, step / (float)steps), radius);
        }
    }

    /// <summary>Z is the distance.</summary>
    Vector3 ToPixels(DrawView view, Vector3 point)
    {
        var clip = Vector4.Transform(new Vector4(point, 1), view.Matrix);
        return new Vector3((clip.X / clip.W + 1) / 2 * width, (clip.Y / clip.W + 1) / 2 * height, clip.W);
    }

    void Touch(Vector3 middle, float radius)
    {
        var (low, high) = (Math.Max(0, (int)(middle.Y - radius) / Side), Math.Min(rows - 1, (int)(middle.Y + radius) / Side));
        for (var row = low; row <= high; row++)
        {
            var aside = middle.Y - Math.Clamp(middle.Y, row * Side, (row + 1) * Side);
            var half = MathF.Sqrt(Math.Max(0, radius * radius - aside * aside));
            var (left, right) = (Math.Max(0, (int)(middle.X - half) / Side), Math.Min(columns - 1, (int)(middle.X + half) / Side));
            if (left <= right) touched.AsSpan(row * columns + left, right - left + 1).Fill(true);
        }
    }

    /// <summary>One quad for all neighbours in a row.</summary>
    void Collect()
    {
        quads.Clear();
        for (var row = 0; row < rows; row++)
        {
            var line = touched.AsSpan(row * columns, columns);
            for (var column = 0; column < columns; column++)
            {
                if (!line[column]) continue;
                var first = column;
                while (column < columns && line[column]) column++;
                var (left, right) = (first * Side / (float)width, Math.Min(1, column * Side / (float)width));
                var (bottom, top) = (row * Side / (float)height, Math.Min(1, (row + 1) * Side / (float)height));
                var corners = quads.Add();
                corners[0] = At(left, bottom);
                corners[1] = At(left, top);
                corners[2] = At(right, top);
                corners[3] = At(right, bottom);
            }
        }

        static QuadVertex At(float x, float y) => new(new Vector3(2 * x - 1, 2 * y - 1, 1), new Vector2(x, y), ByteColor.White);
    }
}
