namespace Mirevo.Engine;

/// <summary>
/// What the player's level of quality means on this machine. The card decides which passes there are, the level only raises them.
/// </summary>
public static class Quality
{
    const int LevelsOfEach = 5;

    /// <summary>0 to 4 in the lobby, 5 to 9 in battle, each from plain to rich.</summary>
    public static int Index { get; set => field = Math.Clamp(value, 0, 2 * LevelsOfEach - 1); }

    /// <summary>Which form of meshes is drawn. The lobby has few of them, so they can be finer there.</summary>
    public static Detail Detail
        => Relief.Lighten((Detail)Math.Min((int)Detail.High,
            (Gpu.IsSoftware ? 0 : 1) + (Step < 2 ? 0 : 1) + (IsBattle ? 0 : 1) + (IsFinest ? 1 : 0)));

    /// <summary>
    /// The world keeps its last picture in this frame, unless a camera moves. What belongs to its figures, such as their bars, should stay
    /// as well.
    /// </summary>
    public static bool WorldWaits => Gpu.IsSoftware && Relief.Step >= 0 && Time.Frame % (IsBattle ? 2 : 3) != 0;

    /// <summary>
    /// The same for its picture alone: while time is short, the lobby is drawn well but seldom. Its figures only breathe, and a coarse
    /// picture would be seen all the time.
    /// </summary>
    internal static bool WorldRests => WorldWaits || IsStandingStill && Time.Frame % 6 != 0;

    /// <summary>Figures in the lobby are saved by fewer pictures, those of a match by simpler ones.</summary>
    internal static bool IsStandingStill => Gpu.IsSoftware && Relief.Step > 0 && !IsBattle;

    /// <summary>Pixels that the 3D picture is high in a window of some height. In upright windows it would only become blurred.</summary>
    internal static int SceneHeight(int windowHeight)
    {
        if (Gpu.IsSoftware)
            return (int)((Screen.SceneHeight > 0 && Screen.Width > windowHeight ? Math.Min(Screen.SceneHeight, windowHeight) : windowHeight)
                * Relief.SceneScale);
        return Step switch { < 2 => windowHeight, 2 => windowHeight * 3 / 2, _ => windowHeight * 2 };
    }

    /// <summary>0 draws soft discs under figures instead.</summary>
    internal static int ShadowMapSide => Gpu.IsSoftware ? 0 : IsFinest ? 2048 : 1024;

    /// <summary>The last level: everything one form finer than it would need to be.</summary>
    internal static bool IsFinest => Step == LevelsOfEach - 1;

    internal static int Step => Index % LevelsOfEach;

    /// <summary>In the lobby figures only breathe.</summary>
    static bool IsBattle => Index >= LevelsOfEach;
}
