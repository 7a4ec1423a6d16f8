namespace Mirevo.Client.Battle;

/// <summary>Pools the models and effects of battles.</summary>
public static class PoolResProcessor
{
    /// <summary>Seconds to keep unused ones.</summary>
    public static float s_freeTime = 3;

    [Pending]
    public static void Clear(bool isAll) { }
}
