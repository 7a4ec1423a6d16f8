using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>
/// Paints the drawings of a folder onto as few pages as possible. A drawing is painted once, at the size of its largest name;
/// the smaller ones show the same pixels.
/// </summary>
sealed class AtlasPainter(SpriteFolder folder)
{
    const int PageSide = 2048;
    const int Gap = 2;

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
        var places = Pack(painted, out var pages);
        writer.Add(AtlasAsset.Name, "atlas", AtlasAsset.Write(pages));
        for (var i = 0; i < painted.Length; i++)
            foreach (var name in painted[i].Names)
                writer.AddPart(name.Name, "sprite", AtlasAsset.Name, ValuesOf(name, painted[i], places[i]));
    }

    Painted PaintOne(SpriteName[] names)
    {
        using var drawing = folder.Open(names[0]);
        var enlarged = names.Where(name => name.View is null).Select(name => (name.Size ?? drawing.Size).X / drawing.Size.X)
            .DefaultIfEmpty(1).Max();
        var density = enlarged * (drawing.Size.Y * enlarged > Tall ? TallDensity : Density);
        using var bitmap = drawing.Paint(drawing.Size * density);
        return new Painted(Picture.From(bitmap), names, density);
    }

    /// <summary>Rows from the tallest picture to the lowest.</summary>
    static (int Page, int X, int Y)[] Pack(Painted[] painted, out List<Picture> pages)
    {
        var places = new (int Page, int X, int Y)[painted.Length];
        int page = 0, x = 0, y = 0, row = 0;
        var heights = new List<int> { 0 };
        foreach (var i in Enumerable.Range(0, painted.Length).OrderByDescending(i => painted[i].Picture.Height)
            .ThenBy(i => painted[i].Names[0].Name, StringComparer.Ordinal))
        {
            var picture = painted[i].Picture;
            if (x + picture.Width > PageSide)
                (x, y, row) = (0, y + row + Gap, 0);
            if (y + picture.Height > PageSide)
            {
                (page, x, y, row) = (page + 1, 0, 0, 0);
                heights.Add(0);
            }
            places[i] = (page, x, y);
            x += picture.Width + Gap;
            row = Math.Max(row, picture.Height);
            heights[page] = Math.Max(heights[page], y + picture.Height);
        }

        pages = [.. heights.Select(height => new Picture(PageSide, height))];
        for (var i = 0; i < painted.Length; i++)
        {
            var (picture, target) = (painted[i].Picture, pages[places[i].Page]);
            for (var line = 0; line < picture.Height; line++)
                picture.Pixels.AsSpan(line * picture.Width, picture.Width)
                    .CopyTo(target.Pixels.AsSpan((places[i].Y + line) * target.Width + places[i].X));
        }
        return places;
    }

    float[] ValuesOf(SpriteName name, Painted painted, (int Page, int X, int Y) place)
    {
        var (x, y, width, height) = ((float)place.X, (float)place.Y, (float)painted.Picture.Width, (float)painted.Picture.Height);
        if (name.View is { } view)
        {
            view *= painted.Density;
            (x, y, width, height) = (x + view.X, y + height - view.Y - view.W, view.Z, view.W); // pages are counted from below
        }
        var density = name.Size is { } size ? width / size.X : painted.Density;
        var border = folder.BorderOf(name);
        return [place.Page, x, y, width, height, density, border.X, border.W, border.Z, border.Y];
    }
}
