namespace Mirevo.Client.Framework;

/// <summary>The eight neighbours of a cell and what the way to them costs.</summary>
static class GridSteps
{
    public const int Straight = 10;
    public const int Diagonal = 14;

    /// <summary>The first four directions are straight, the others diagonal.</summary>
    public static readonly short[] XOffset = [-1, 0, 1, 0, -1, -1, 1, 1];
    public static readonly short[] YOffset = [0, -1, 0, 1, -1, 1, -1, 1];

    /// <summary>Cost of the way over free cells.</summary>
    public static int GetDistance(int sx, int sy, int ex, int ey)
    {
        var (dx, dy) = (Math.Abs(ex - sx), Math.Abs(ey - sy));
        return Straight * Math.Max(dx, dy) + (Diagonal - Straight) * Math.Min(dx, dy);
    }
}
