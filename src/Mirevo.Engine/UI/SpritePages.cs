using System.Collections.Concurrent;

namespace Mirevo.Engine;

/// <summary>
/// All sprites and glyphs on pages of one texture, so that a whole canvas is one draw call and every pixel needs one look-up.
/// </summary>
static class SpritePages
{
    const int Side = AtlasPage.Side, MostPages = 250; // a page takes 16 MB

    /// <summary>Enough for the lobby and its windows. Another page later costs a quarter of a second, as all are copied.</summary>
    const int FirstRoom = 6;

    static readonly PageRows rows = new(Side);
    static readonly ConcurrentQueue<(byte Page, int FirstRow)> lost = new();

    /// <summary>Above each picture: its upper edge must not mix with what lies there.</summary>
    static readonly Picture clearRow = new(Side, 1);

    static Texture? texture;

    /// <summary>Pixels along each edge of the white spot that plain areas are drawn with.</summary>
    public const int WhiteSide = 4;

    /// <summary>The middle of the white spot.</summary>
    public static readonly Vector2 WhiteUv = new(WhiteSide / 2f / Side);

    public static readonly Ink WhiteInk = new(0);

    /// <summary>Has the white spot in its lower left corner; the rest belongs to glyphs.</summary>
    public static readonly AtlasPage First = AddEmpty(GlyphPage.Rows);

    /// <summary>The texture with everything added so far.</summary>
    public static Texture Texture => texture ??= Grown(FirstRoom);

    /// <summary>Rows for the picture of an atlas, which is written next.</summary>
    public static AtlasPage Add(int width, int height)
    {
        if (width > Side || height > Side)
            throw new ArgumentException($"{width} x {height} is too large for a page of {Side}.");
        var (page, first) = Take(Math.Min(Side, height + clearRow.Height));
        if (first + height < Side)
            Texture.Write(clearRow, 0, first + height, page);
        return new AtlasPage(page, first, height);
    }

    /// <summary>Empty rows to be filled piece by piece.</summary>
    public static AtlasPage AddEmpty(int count)
    {
        var (page, first) = Take(count);
        return new AtlasPage(page, first);
    }

    public static void Write(AtlasPage page, Picture picture, int x, int y) => Texture.Write(picture, x, page.FirstRow + y, page.Index);

    public static void Release(AtlasPage page)
    {
        GC.SuppressFinalize(page);
        Release(page.Index, page.FirstRow);
    }

    /// <summary>For pages that were never released. May be called beside the main thread.</summary>
    public static void Lose(AtlasPage page) => lost.Enqueue((page.Index, page.FirstRow));

    static (byte Page, int FirstRow) Take(int count)
    {
        if (TryTake(count, Texture.Pages, out var taken))
            return taken;
        GC.Collect(); // to look for lost ones is better than to grow
        GC.WaitForPendingFinalizers();
        if (TryTake(count, Texture.Pages, out taken))
            return taken;
        if (Texture.Pages == MostPages)
            throw new InvalidOperationException($"More than {MostPages} pages of sprites are open: close windows or unload atlases first.");
        texture = Grown(Texture.Pages + 1);
        TryTake(count, Texture.Pages, out taken);
        return taken;
    }

    static bool TryTake(int count, int most, out (byte Page, int FirstRow) taken)
    {
        while (lost.TryDequeue(out var block))
            Release(block.Page, block.FirstRow);
        var isFound = rows.TryTake(count, most, out var page, out var first);
        taken = ((byte)page, first);
        return isFound;
    }

    static void Release(byte page, int firstRow) => Texture.Forget(page, firstRow, rows.Release(page, firstRow));

    static Texture Grown(int pages)
    {
        var grown = new Texture(Side, Side, pages) { Name = "sprite pages" };
        if (texture == null)
            grown.Write(new Picture(WhiteSide, WhiteSide, [.. Enumerable.Repeat(ByteColor.White, WhiteSide * WhiteSide)]));
        else
        {
            grown.CopyPages(texture);
            texture.DestroyNow();
        }
        return grown;
    }
}
