/*
 * Stores a wait as the time that remains, not as elapsed and total.
 */
namespace Mirevo.Client.Battle;

/// <summary>Seconds left.</summary>
public struct WaitTime : IEntityData
{
    public float time;
}
