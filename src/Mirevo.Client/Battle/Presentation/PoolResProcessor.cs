namespace Mirevo.Client.Battle;

/// <summary>Models and effects of battles, kept for the next use.</summary>
public static class PoolResProcessor
{
    /// <summary>Seconds for which unused ones are kept.</summary>
    public static float s_freeTime = 3;

    [Pending]
    public static void Clear(bool isAll) { }
}
