using Mirevo.Engine;
using SkiaSharp;

namespace Mirevo.ContentBuilder;

/// <summary>Catches triangles in a picture. Works in a finer grid than the picture has, for smooth edges.</summary>
sealed class Film
{
    const int Fineness = 3;

    static readonly Vector3 _ink = new(.05f, .10f, .17f);

    readonly int _width, _height;
    readonly Vector4[] _colors;
    readonly float[] _depths;

    public Film(int width, int height)
    {
        (_width, _height) = (width * Fineness, height * Fineness);
        _colors = new Vector4[_width * _height];
        _depths = new float[_colors.Length];
        Array.Fill(_depths, float.MaxValue);
    }

    public int Width => _width / Fineness;
    public int Height => _height / Fineness;

    /// <param name="sky">By the share of the height, from the top.</param>
    public void Fill(Func<float, Color> sky)
    {
        for (var y = 0; y < _height; y++)
        {
            var color = sky(y / (_height - 1f));
            Array.Fill(_colors, new Vector4(color.R, color.G, color.B, 1), y * _width, _width);
        }
    }

    /// <param name="outline">How far its dark outline stands out, in units of the model; 0 for none.</param>
    /// <param name="project">To pixels, with the distance from the viewer.</param>
    public void Take(Mesh mesh, Lighting light, Vector3 viewer, float outline, Func<Vector3, Vector3> project, Func<Vector3, Vector3> turn)
    {
        var (places, normals, shades, triangles) = (mesh.Positions, mesh.Normals, mesh.Colors, mesh.Triangles);
        if (outline > 0)
        {
            var hull = places.Select((place, i) => project(place + mesh.Outwards[i] * outline)).ToArray();
            for (var i = 0; i < Math.Min(mesh.OutlinedIndices, triangles.Length); i += 3)
            {
                var (a, b, c) = (triangles[i], triangles[i + 1], triangles[i + 2]);
                var facet = Vector3.Cross(places[b] - places[a], places[c] - places[a]);
                if (Vector3.Dot(turn(facet), viewer) < 0)
                    Draw(hull[a], hull[b], hull[c], _ink, _ink, _ink);
            }
        }
        var seen = Array.ConvertAll(places, place => project(place));
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var (a, b, c) = (triangles[i], triangles[i + 1], triangles[i + 2]);
            Draw(seen[a], seen[b], seen[c], Lit(a), Lit(b), Lit(c));

            Vector3 Lit(int corner)
            {
                var shade = shades[corner];
                var color = new Vector3(shade.R, shade.G, shade.B) / 255;
                return shade.A == 0 ? color * 1.08f : color * light.On(turn(normals[corner]), viewer);
            }
        }
    }

    /// <param name="center">In pixels, with the distance from the viewer. What is nearer stays as it is.</param>
    /// <param name="depth">Distance over which the light ends there, so that it has no edge.</param>
    public void Glow(Vector3 center, float radius, Color color, float depth)
    {
        var (middle, reach) = (new Vector2(center.X, center.Y) * Fineness, radius * Fineness);
        for (var y = Math.Max(0, (int)(middle.Y - reach)); y < Math.Min(_height, middle.Y + reach); y++)
            for (var x = Math.Max(0, (int)(middle.X - reach)); x < Math.Min(_width, middle.X + reach); x++)
            {
                var strength = Math.Max(0, 1 - Vector2.Distance(new Vector2(x, y), middle) / reach);
                var behind = Math.Clamp((_depths[y * _width + x] - center.Z) / depth + 1, 0, 1);
                _colors[y * _width + x] += new Vector4(color.R, color.G, color.B, 0) * (strength * strength * behind * color.A);
            }
    }

    public SKBitmap Develop()
    {
        var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        var pixels = bitmap.GetPixelSpan();
        for (var y = 0; y < Height; y++)
            for (var x = 0; x < Width; x++)
            {
                var sum = Vector4.Zero;
                for (var i = 0; i < Fineness * Fineness; i++)
                    sum += Vector4.Clamp(_colors[(y * Fineness + i / Fineness) * _width + x * Fineness + i % Fineness],
                        Vector4.Zero, Vector4.One);
                sum *= 255f / (Fineness * Fineness);
                var at = (y * Width + x) * 4;
                (pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]) = ((byte)sum.X, (byte)sum.Y, (byte)sum.Z, (byte)sum.W);
            }
        return bitmap;
    }

    void Draw(Vector3 a, Vector3 b, Vector3 c, Vector3 colorA, Vector3 colorB, Vector3 colorC)
    {
        var scale = new Vector3(Fineness, Fineness, 1);
        (a, b, c) = (a * scale, b * scale, c * scale);
        var area = (b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y);
        if (!(MathF.Abs(area) >= 1e-6f)) // also where a corner is behind the viewer
            return;
        var (left, right) =
            (Math.Max(0, (int)Math.Min(a.X, Math.Min(b.X, c.X))), Math.Min(_width - 1, (int)Math.Max(a.X, Math.Max(b.X, c.X)) + 1));
        var (top, bottom) =
            (Math.Max(0, (int)Math.Min(a.Y, Math.Min(b.Y, c.Y))), Math.Min(_height - 1, (int)Math.Max(a.Y, Math.Max(b.Y, c.Y)) + 1));
        for (var y = top; y <= bottom; y++)
            for (var x = left; x <= right; x++)
            {
                var (px, py) = (x + .5f, y + .5f);
                var shareB = ((px - a.X) * (c.Y - a.Y) - (c.X - a.X) * (py - a.Y)) / area;
                var shareC = ((b.X - a.X) * (py - a.Y) - (px - a.X) * (b.Y - a.Y)) / area;
                var shareA = 1 - shareB - shareC;
                if (shareA < 0 || shareB < 0 || shareC < 0)
                    continue;
                var depth = a.Z * shareA + b.Z * shareB + c.Z * shareC;
                var at = y * _width + x;
                if (depth >= _depths[at])
                    continue;
                _depths[at] = depth;
                _colors[at] = new Vector4(colorA * shareA + colorB * shareB + colorC * shareC, 1);
            }
    }
}
