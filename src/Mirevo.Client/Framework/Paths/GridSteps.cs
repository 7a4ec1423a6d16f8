namespace Mirevo.Client.Framework;

/// <summary>The eight neighbours of a cell and the cost to reach them.</summary>
static class GridSteps
{
    public const int Straight = 10;
    public const int Diagonal = 14;

    /// <summary>The first four directions are straight, the others diagonal.</summary>
    public static readonly short[] XOffset = [-1, 0, 1, 0, -1, -1, 1, 1];
    public static readonly short[] YOffset = [0, -1, 0, 1, -1, 1, -1, 1];

    /// <summary>Returns the cost of the path if all cells are free.</summary>
    public static int GetDistance(int sx, int sy, int ex, int ey)
    {
        var (dx, dy) = (Math.Abs(ex - sx), Math.Abs(ey - sy));
        return Straight * Math.Max(dx, dy) + (Diagonal - Straight) * Math.Min(dx, dy);
    }
}
