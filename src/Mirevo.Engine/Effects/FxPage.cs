namespace Mirevo.Engine;

/// <summary>All pictures of effects on one texture, in cells of one size: any number of effects is one draw call.</summary>
public sealed class FxPage
{
    /// <summary>Pixels along each edge of a cell.</summary>
    public const int CellSide = 128;

    const int Columns = 8;

    /// <summary>The first cell is white, for solids and ribbons.</summary>
    internal const int White = 0;

    /// <summary>The page and its smaller copies.</summary>
    readonly Lazy<Picture[]> _pictures;

    readonly Lazy<Texture> _texture;

    FxPage(Func<Picture[]> pictures, Dictionary<string, (int Cell, int Frames)> sprites)
    {
        (_pictures, Sprites) = (new(pictures), sprites);
        _texture = new(() => new Texture(_pictures.Value, "effects"));
    }

    public static FxPage Empty { get; } = Build([]);

    public Picture Picture => _pictures.Value[0];

    /// <summary>Where the frames of each picture begin, and how many there are.</summary>
    public IReadOnlyDictionary<string, (int Cell, int Frames)> Sprites { get; }

    internal Texture Texture => _texture.Value;

    int Rows => Picture.Height / CellSide;

    /// <param name="strips">For each picture its frames side by side, each as large as a cell.</param>
    public static FxPage Build(IReadOnlyCollection<(string Name, Picture Strip)> strips)
    {
        var cells = 1 + strips.Sum(static strip => strip.Strip.Width / CellSide);
        var page = new Picture(Columns * CellSide, (cells + Columns - 1) / Columns * CellSide);
        Put(page, White, new Picture(CellSide, CellSide, [.. Enumerable.Repeat(ByteColor.White, CellSide * CellSide)]));
        var sprites = new Dictionary<string, (int, int)>();
        var next = 1;
        foreach (var (name, strip) in strips)
        {
            var frames = strip.Width / CellSide;
            sprites.Add(name, (next, frames));
            for (var frame = 0; frame < frames; frame++)
                Put(page, next++, strip.Part(frame * CellSide, 0, CellSide, CellSide));
        }
        return Load(page, sprites);
    }

    /// <summary>A page that was built before.</summary>
    public static FxPage Load(Picture picture, Dictionary<string, (int Cell, int Frames)> sprites)
        => new(() => WithCopies(picture), sprites);

    /// <summary>
    /// A page from a file. Its picture is decoded beside the game, which needs it when the first effect is drawn. A damaged one costs a
    /// line in the log, and effects are plain then.
    /// </summary>
    public static FxPage Load(byte[] file, Dictionary<string, (int Cell, int Frames)> sprites)
    {
        var decoding = Task.Run(() => WithCopies(Picture.Decode(file)));
        return new(() =>
        {
            try
            {
                return decoding.GetAwaiter().GetResult();
            }
            catch (InvalidDataException fault)
            {
                Log.Error($"The pictures of the effects can't be read: {fault.Message}. Repair the game's files.");
                return Empty._pictures.Value;
            }
        }, sprites);
    }

    /// <summary>Lower left and upper right corner, as shares of the page.</summary>
    internal (Vector2 Low, Vector2 High) UvOf(int cell)
    {
        var low = new Vector2(cell % Columns / (float)Columns, cell / Columns / (float)Rows);
        return (low, low + new Vector2(1f / Columns, 1f / Rows));
    }

    static Picture[] WithCopies(Picture page)
    {
        var pictures = new Picture[Texture.Copies + 1];
        pictures[0] = page;
        for (var i = 1; i < pictures.Length; i++)
            pictures[i] = pictures[i - 1].Resized(page.Width >> i, page.Height >> i);
        return pictures;
    }

    static void Put(Picture page, int cell, Picture picture)
    {
        var (left, bottom) = (cell % Columns * CellSide, cell / Columns * CellSide);
        for (var row = 0; row < CellSide; row++)
            picture.Pixels.AsSpan(row * CellSide, CellSide).CopyTo(page.Pixels.AsSpan((bottom + row) * page.Width + left));
    }
}
