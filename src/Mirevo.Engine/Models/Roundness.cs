namespace Mirevo.Engine;

/// <summary>How many sides round things get.</summary>
static class Roundness
{
    const float Small = .05f, Middle = .15f;

    public static int Sides(float radius, Detail detail) => (radius, detail) switch
    {
        ( < Small, Detail.Light) => 5,
        ( < Small, Detail.Middle) => 6,
        ( < Small, _) => 8,
        ( < Middle, Detail.Light) => 6,
        ( < Middle, Detail.Middle) => 8,
        ( < Middle, _) => 12,
        (_, Detail.Light) => 10,
        (_, Detail.Middle) => 12,
        _ => 18,
    };

    /// <summary>From the lower to the upper end of a ball.</summary>
    public static int Rows(float radius, Detail detail) => (radius < Small ? 3 : radius < Middle ? 4 : 6) + (int)detail;

    public static int TubeSides(Detail detail) => detail switch { Detail.Light => 4, Detail.Middle => 5, _ => 8 };

    public static int DotSides(Detail detail) => detail switch { Detail.Light => 6, Detail.Middle => 8, _ => 12 };
}
