namespace Mirevo.Engine;

/// <summary>A page of distance fields: four layers of them, one in each colour channel.</summary>
sealed class GlyphPage
{
    /// <summary>Enough for all letters of most languages. Further ones are added for Chinese.</summary>
    public const int Rows = 512;

    const int Width = SpritePages.Side;

    readonly PagePlace page;
    readonly ShelfPacker[] packers = [new(Width, Rows), new(Width, Rows), new(Width, Rows), new(Width, Rows)];
    readonly ByteColor[] pixels = new ByteColor[Width * Rows];

    public GlyphPage(PagePlace page, bool holdsWhiteSpot)
    {
        this.page = page;
        if (!holdsWhiteSpot)
            return;
        foreach (var packer in packers)
            packer.TryPlace(SpritePages.WhiteSide + 1, SpritePages.WhiteSide + 1, out _, out _);
        for (var i = 0; i < SpritePages.WhiteSide * SpritePages.WhiteSide; i++)
            pixels[i / SpritePages.WhiteSide * Width + i % SpritePages.WhiteSide] = ByteColor.White;
    }

    public byte Index => page.Page;

    /// <summary>On the page that it shares with others.</summary>
    public int FirstRow => page.Y;

    /// <summary>Keeps room for a field that is drawn later.</summary>
    public bool TryPlace(int width, int height, out byte channel, out int x, out int y)
    {
        for (channel = 0; channel < packers.Length; channel++)
            if (packers[channel].TryPlace(width + 1, height + 1, out x, out y))
                return true; // one clear pixel between neighbours
        (x, y) = (0, 0);
        return false;
    }

    /// <param name="field">Top row first.</param>
    public void Write(ReadOnlySpan<byte> field, int width, int height, byte channel, int x, int y)
    {
        var changed = new Picture(width, height);
        for (var row = 0; row < height; row++)
        {
            var target = pixels.AsSpan((y + row) * Width + x, width);
            var source = field.Slice((height - 1 - row) * width, width);
            for (var column = 0; column < width; column++)
                target[column] = With(target[column], channel, source[column]);
            target.CopyTo(changed.Pixels.AsSpan(row * width));
        }
        SpritePages.Texture.Write(changed, x, page.Y + y, page.Page);
    }

    static ByteColor With(ByteColor pixel, byte channel, byte value) => channel switch
    {
        0 => pixel with { R = value },
        1 => pixel with { G = value },
        2 => pixel with { B = value },
        _ => pixel with { A = value },
    };
}
