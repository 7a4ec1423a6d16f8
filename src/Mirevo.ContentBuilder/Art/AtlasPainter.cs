using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>
/// Paints the drawings of a folder. Each is painted once, at the size of its largest name; the smaller ones show the same pixels.
/// </summary>
sealed class AtlasPainter(SpriteFolder folder)
{
    /// <summary>
    /// Pixels for each canvas unit: windows are larger than 1334 x 750 on most screens. What is tall anyway is not enlarged.
    /// </summary>
    const float Density = 1.5f, TallDensity = 1;
    const int Tall = 200;

    readonly record struct Painted(Picture Picture, SpriteName[] Names, float Density);

    public void Paint(BundleWriter writer)
    {
        var painted = folder.Names.GroupBy(name => name.Drawing).AsParallel().AsOrdered()
            .Select(names => PaintOne([.. names])).ToArray();
        writer.Add(AtlasAsset.Name, "atlas", AtlasAsset.Write([.. painted.Select(static one => one.Picture)]), packed: false);
        for (var i = 0; i < painted.Length; i++)
            foreach (var name in painted[i].Names)
                writer.AddPart(name.Name, "sprite", AtlasAsset.Name, ValuesOf(name, painted[i], i));
    }

    Painted PaintOne(SpriteName[] names)
    {
        using var drawing = folder.Open(names[0]);
        var enlarged = names.Where(name => name.View is null).Select(name => (name.Size ?? drawing.Size).X / drawing.Size.X)
            .DefaultIfEmpty(1).Max();
        var density = enlarged * (drawing.Size.Y * enlarged > Tall ? TallDensity : Density);
        var size = drawing.Size * density;
        if (Math.Max(size.X, size.Y) > AtlasPicture.Longest)
            throw names[0].Line.Fault("MC405", $"a sprite has at most {AtlasPicture.Longest} pixels along each edge, not {size.X:0} x {size.Y:0}");
        using var bitmap = drawing.Paint(size);
        return new Painted(Picture.From(bitmap), names, density);
    }

    float[] ValuesOf(SpriteName name, Painted painted, int number)
    {
        var (x, y, width, height) = (0f, 0f, (float)painted.Picture.Width, (float)painted.Picture.Height);
        if (name.View is { } view)
        {
            view *= painted.Density;
            (x, y, width, height) = (view.X, height - view.Y - view.W, view.Z, view.W); // pictures are counted from below
        }
        var density = name.Size is { } size ? width / size.X : painted.Density;
        var border = folder.BorderOf(name);
        return [number, x, y, width, height, density, border.X, border.W, border.Z, border.Y];
    }
}
