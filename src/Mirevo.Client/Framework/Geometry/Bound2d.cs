namespace Mirevo.Client.Framework;

/// <summary>An upright box around a centre. Halves are rounded down.</summary>
public struct Bound2d(Vector2d center, Vector2d size)
{
    public Vector2d Center = center;

    /// <summary>Half the size.</summary>
    public Vector2d Extents = size >> 1;

    public static Bound2d FromMinMax(Vector2d min, Vector2d max) => new((min + max) >> 1, max - min);

    public Vector2d Size { readonly get => Extents << 1; set => Extents = value >> 1; }

    /// <summary>Setting it keeps the other corner.</summary>
    public Vector2d Min
    {
        readonly get => Center - Extents;
        set
        {
            var d = (value - Center + Extents) >> 1;
            Center += d;
            Extents -= d;
        }
    }

    /// <summary>Setting it keeps the other corner.</summary>
    public Vector2d Max
    {
        readonly get => Center + Extents;
        set
        {
            var d = (value - Center - Extents) >> 1;
            Center += d;
            Extents += d;
        }
    }
}
