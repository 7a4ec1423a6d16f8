namespace Mirevo.Engine;

/// <summary>
/// Makes drawing simpler while frames take too long, and richer again when there is time. Only without a graphics card;
/// the level that the player chose is never touched.
/// </summary>
static class Relief
{
    /// <summary>Seconds of a frame that are too many, and those that leave time for the next richer step.</summary>
    readonly record struct Limits(float TooSlow, float Fast);

    const float SlowFor = 1, FastFor = 10;

    /// <summary>Seconds that a single frame which isn't fast sets back the return to rich drawing. There are always some.</summary>
    const float SetBack = 1;
    const int Richest = -1, Plainest = 2, UsualRate = 60;

    static double _start;
    static float _slow, _fast;

    /// <summary>
    /// −1 has time for everything; 0 draws the world only in some frames; 1 draws the lobby in even fewer, and a match without smooth
    /// edges of figures, and large ones with fewer triangles; 2 draws a match also in a smaller picture.
    /// </summary>
    public static int Step { get; private set; }

    public static float SceneScale => Step == Plainest && !Quality.IsStandingStill ? .75f : 1;

    public static bool HasSmoothEdges => Step <= 0 || Quality.IsStandingStill;

    public static Detail Lighten(Detail detail) => !HasSmoothEdges && detail > Detail.Light ? detail - 1 : detail;

    public static void BeginFrame() => _start = Time.Real;

    /// <summary>After the picture was shown, before the program waits for the next frame.</summary>
    public static void EndFrame() => Judge((float)(Time.Real - _start), Time.UnscaledDelta);

    /// <param name="busy">Seconds that the frame took.</param>
    /// <param name="passed">Seconds since the one before.</param>
    public static void Judge(float busy, float passed)
    {
        if (!Gpu.IsSoftware)
            return;
        var frame = 1f / (Time.TargetRate > 0 ? Time.TargetRate : UsualRate);
        var limits = Step switch { Richest => new Limits(frame, 0), 0 => new Limits(.033f, .65f * frame), _ => new Limits(.033f, .025f) };
        _slow = busy > limits.TooSlow ? _slow + passed : 0;
        _fast = busy < limits.Fast ? _fast + passed : Math.Max(0, _fast - SetBack);
        if (_slow > SlowFor && Step < Plainest)
            ChangeBy(1);
        else if (_fast > FastFor && Step > Richest)
            ChangeBy(-1);
    }

    static void ChangeBy(int steps)
    {
        Step += steps;
        (_slow, _fast) = (0, 0);
    }
}
