using System.Diagnostics;

namespace Mirevo.Client.Battle;

/// <summary>
/// Knows which native objects the client owns, so that a debug build can name those that a battle left behind. Builds for players
/// record nothing.
/// </summary>
[AutoCreateSingleton]
public sealed class SwigMemoryCounter : Singleton<SwigMemoryCounter>
{
    readonly Dictionary<nint, string> __swigCounter = [];

    public int Count => __swigCounter.Count;

    [Conditional("DEBUG")]
    public void AddPointerRefrence(nint pointer, IDisposable owner)
    {
        if (pointer == 0) return;
        lock (__swigCounter) __swigCounter[pointer] = owner.GetType().Name;
    }

    [Conditional("DEBUG")]
    public void RemovePointer(nint pointer)
    {
        lock (__swigCounter) __swigCounter.Remove(pointer);
    }

    /// <summary>Logs every object that should have been disposed by now, and forgets it.</summary>
    public void Check()
    {
        lock (__swigCounter)
        {
            foreach (var name in __swigCounter.Values) DebugLogger.LogError("Memory undispose : " + name);
            __swigCounter.Clear();
        }
    }
}
