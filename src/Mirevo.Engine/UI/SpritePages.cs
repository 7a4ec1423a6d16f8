using System.Collections.Concurrent;

namespace Mirevo.Engine;

/// <summary>
/// All sprites and glyphs on pages of one texture, so that a whole canvas is one draw call and every pixel needs one look-up.
/// </summary>
static class SpritePages
{
    const int Side = AtlasPage.Side, FirstRoom = 4, MoreRoom = 2, MostPages = 250; // a page takes 16 MB

    static readonly List<bool> taken = [];
    static readonly ConcurrentQueue<byte> lost = new();
    static Texture? texture;

    /// <summary>Pixels along each edge of the white spot that plain areas are drawn with.</summary>
    public const int WhiteSide = 4;

    /// <summary>The middle of the white spot.</summary>
    public static readonly Vector2 WhiteUv = new(WhiteSide / 2f / Side);

    public static readonly Ink WhiteInk = new(0);

    /// <summary>Has the white spot in its lower left corner; the rest belongs to glyphs.</summary>
    public static readonly AtlasPage First = new(0, null);

    /// <summary>The texture with everything added so far.</summary>
    public static Texture Texture => texture ??= Grown(FirstRoom);

    /// <summary>A page for a whole atlas.</summary>
    public static AtlasPage Add(Picture picture)
    {
        if (picture.Width > Side || picture.Height > Side) throw new ArgumentException($"{picture.Width} x {picture.Height} is too large for a page of {Side}.");
        var page = new AtlasPage(Take(), picture);
        Texture.Write(picture, 0, 0, page.Index);
        return page;
    }

    /// <summary>An empty page to be filled piece by piece.</summary>
    public static AtlasPage AddEmpty() => new(Take(), null);

    public static void Write(AtlasPage page, Picture picture, int x, int y) => Texture.Write(picture, x, y, page.Index);

    public static void Release(AtlasPage page)
    {
        GC.SuppressFinalize(page);
        Release(page.Index);
    }

    /// <summary>For pages that were never released. May be called beside the main thread.</summary>
    public static void Lose(byte index) => lost.Enqueue(index);

    static byte Take()
    {
        if (taken.Count == 0) taken.Add(true); // the first page is never free
        var index = FindFree();
        if (index < 0 && taken.Count >= Texture.Pages) // to look for lost ones is faster than to copy all pages
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
            index = FindFree();
        }
        if (index < 0)
        {
            index = taken.Count;
            if (index >= MostPages) throw new InvalidOperationException($"More than {MostPages} pages of sprites are open: close windows or unload atlases first.");
            taken.Add(true);
            if (index >= Texture.Pages) texture = Grown(Texture.Pages + MoreRoom);
        }
        taken[index] = true;
        return (byte)index;
    }

    static int FindFree()
    {
        while (lost.TryDequeue(out var index)) Release(index);
        return taken.IndexOf(false);
    }

    static void Release(byte index)
    {
        taken[index] = false;
        Texture.Forget(index);
    }

    static Texture Grown(int pages)
    {
        var grown = new Texture(Side, Side, pages) { Name = "sprite pages" };
        if (texture == null) grown.Write(new Picture(WhiteSide, WhiteSide, [.. Enumerable.Repeat(ByteColor.White, WhiteSide * WhiteSide)]));
        else
        {
            grown.CopyPages(texture);
            texture.DestroyNow();
        }
        return grown;
    }
}
