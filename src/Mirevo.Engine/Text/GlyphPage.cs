namespace Mirevo.Engine;

/// <summary>A page of distance fields: four layers of them, one in each colour channel.</summary>
sealed class GlyphPage
{
    /// <summary>Enough for all letters of most languages. Further ones are added for Chinese.</summary>
    public const int Rows = SpritePages.Side;

    const int Width = SpritePages.Side;

    readonly PagePlace _page;
    readonly ShelfPacker[] _packers = [new(Width, Rows), new(Width, Rows), new(Width, Rows), new(Width, Rows)];

    /// <summary>What each layer holds: a pixel can only be written with all of them. Most texts need no more than the first.</summary>
    readonly byte[]?[] _layers = new byte[4][];

    public GlyphPage(PagePlace page, bool holdsWhiteSpot)
    {
        _page = page;
        if (!holdsWhiteSpot)
            return;
        foreach (var packer in _packers)
            packer.TryPlace(SpritePages.WhiteSide + 1, SpritePages.WhiteSide + 1, out _, out _);
    }

    public byte Index => _page.Page;

    /// <summary>On the page that it shares with others.</summary>
    public int FirstRow => _page.Y;

    /// <summary>Keeps room for a field that is drawn later.</summary>
    public bool TryPlace(int width, int height, out byte channel, out int x, out int y)
    {
        for (channel = 0; channel < _packers.Length; channel++)
            if (_packers[channel].TryPlace(width + 1, height + 1, out x, out y))
                return true; // one clear pixel between neighbours
        (x, y) = (0, 0);
        return false;
    }

    /// <param name="field">Top row first.</param>
    public void Write(ReadOnlySpan<byte> field, int width, int height, byte channel, int x, int y)
    {
        var layer = _layers[channel] ??= new byte[Width * Rows];
        var changed = new Picture(width, height);
        for (var row = 0; row < height; row++)
        {
            var start = (y + row) * Width + x;
            field.Slice((height - 1 - row) * width, width).CopyTo(layer.AsSpan(start));
            for (var column = 0; column < width; column++)
                changed[column, row] = At(start + column);
        }
        SpritePages.Texture.Write(changed, x, _page.Y + y, _page.Page);
    }

    ByteColor At(int place) => new(Layer(0, place), Layer(1, place), Layer(2, place), Layer(3, place));

    byte Layer(int channel, int place) => _layers[channel] is { } layer ? layer[place] : (byte)0;
}
