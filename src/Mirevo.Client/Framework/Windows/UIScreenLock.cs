namespace Mirevo.Client.Framework;

/// <summary>Keeps the player's hands off the screen while something must not be disturbed.</summary>
public static class UIScreenLock
{
    /// <param name="key">What the lock was set with.</param>
    [Pending]
    public static void Remove(object key) { }
}
