namespace Mirevo.Engine;

/// <summary>One page of the texture that all canvases share.</summary>
public sealed class AtlasPage
{
    /// <summary>Pixels along each edge.</summary>
    public const int Side = 2048;

    const int Coarseness = 4; // pixels along each edge of a cell of the hit map

    readonly byte[]? hitMap;

    internal AtlasPage(byte index, Picture? picture)
    {
        Index = index;
        if (picture != null) hitMap = MapOf(picture);
    }

    /// <summary>Neither an atlas nor a sprite shows it any more.</summary>
    ~AtlasPage() => SpritePages.Lose(Index);

    internal byte Index { get; }

    /// <summary>How much a picture covers at a place, 0 to 1; for presses that should miss its clear parts.</summary>
    /// <param name="uv">Share of the page from its lower left corner.</param>
    internal float AlphaAt(Vector2 uv)
    {
        if (hitMap == null) return 1;
        const int Cells = Side / Coarseness;
        var (x, y) = (Math.Clamp((int)(uv.X * Cells), 0, Cells - 1), Math.Clamp((int)(uv.Y * Cells), 0, Cells - 1));
        return hitMap[y * Cells + x] / 255f;
    }

    static byte[] MapOf(Picture picture)
    {
        const int Cells = Side / Coarseness;
        var map = new byte[Cells * Cells];
        for (var y = 0; y < picture.Height / Coarseness; y++)
        for (var x = 0; x < picture.Width / Coarseness; x++)
            map[y * Cells + x] = picture.Pixels[(y * Coarseness + Coarseness / 2) * picture.Width + x * Coarseness + Coarseness / 2].A;
        return map;
    }
}
