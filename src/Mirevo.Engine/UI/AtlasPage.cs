namespace Mirevo.Engine;

/// <summary>Some rows on one page of the texture that all canvases share.</summary>
public sealed class AtlasPage
{
    /// <summary>Pixels along each edge of the whole page.</summary>
    public const int Side = 2048;

    const int Coarseness = 4; // pixels along each edge of a cell of the hit map
    const int Cells = Side / Coarseness;

    readonly byte[]? hitMap;

    /// <param name="height">Of the picture; 0 for letters, which nobody presses one by one.</param>
    internal AtlasPage(byte index, int firstRow, int height = 0)
    {
        (Index, FirstRow) = (index, firstRow);
        if (height > 0)
            hitMap = new byte[(height + Coarseness - 1) / Coarseness * Cells];
    }

    /// <summary>Neither an atlas nor a sprite shows it any more.</summary>
    ~AtlasPage() => SpritePages.Lose(this);

    internal byte Index { get; }

    internal int FirstRow { get; }

    /// <summary>How much a picture covers at a place, 0 to 1; for presses that should miss its clear parts.</summary>
    /// <param name="uv">Share of the whole page from its lower left corner.</param>
    internal float AlphaAt(Vector2 uv)
    {
        if (hitMap == null)
            return 1;
        var (x, y) = ((int)(uv.X * Cells), (int)(uv.Y * Side - FirstRow) / Coarseness);
        return hitMap[Math.Clamp(y, 0, hitMap.Length / Cells - 1) * Cells + Math.Clamp(x, 0, Cells - 1)] / 255f;
    }

    /// <param name="first">Row of the whole picture that this part begins with.</param>
    internal void AddHits(Picture part, int first)
    {
        for (var y = 0; y < part.Height / Coarseness; y++)
        for (var x = 0; x < part.Width / Coarseness; x++)
            hitMap![(first / Coarseness + y) * Cells + x] =
                part.Pixels[(y * Coarseness + Coarseness / 2) * part.Width + x * Coarseness + Coarseness / 2].A;
    }
}
