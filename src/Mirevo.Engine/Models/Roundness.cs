namespace Mirevo.Engine;

/// <summary>How many sides round things get.</summary>
static class Roundness
{
    const float Small = .03f, Middle = .09f;

    public static int Sides(float radius, Detail detail) => (radius, detail) switch
    {
        ( < Small, Detail.Light) => 5,
        ( < Small, Detail.Middle) => 6,
        ( < Small, _) => 10,
        ( < Middle, Detail.Light) => 7,
        ( < Middle, Detail.Middle) => 10,
        ( < Middle, _) => 16,
        (_, Detail.Light) => 13,
        (_, Detail.Middle) => 18,
        _ => 32,
    };

    /// <summary>From the lower to the upper end of a ball.</summary>
    public static int Rows(float radius, Detail detail) => (radius < Small ? 3 : radius < Middle ? 4 : 7) + ((int)detail + 1) * (int)detail;

    public static int TubeSides(Detail detail) => detail switch { Detail.Light => 5, Detail.Middle => 7, _ => 10 };

    public static int DotSides(Detail detail) => detail switch { Detail.Light => 9, Detail.Middle => 14, _ => 20 };
}
