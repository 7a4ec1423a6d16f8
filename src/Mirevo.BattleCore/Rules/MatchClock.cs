namespace Mirevo.BattleCore;

/// <summary>Converts between the clock of people and logic steps of 33.2 ms.</summary>
public static class MatchClock
{
    public const float StepSeconds = 0.0332f;

    /// <summary>Steps that cover so many milliseconds.</summary>
    public static int StepsOf(int milliseconds) => (int)(((long)milliseconds * 10 + 331) / 332);

    public static int MillisecondsOf(int steps) => (int)((long)steps * 332 / 10);

    public static float SecondsOf(int steps) => steps * StepSeconds;
}
