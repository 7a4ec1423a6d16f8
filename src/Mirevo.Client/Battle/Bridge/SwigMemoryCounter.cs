using System.Diagnostics;

namespace Mirevo.Client.Battle;

/// <summary>
/// Lists the native objects the client owns, so debug builds can report those a battle forgot to dispose. Release builds record
/// nothing.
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

    /// <summary>Logs all objects that should have been disposed by now, and forgets them.</summary>
    public void Check()
    {
        lock (__swigCounter)
        {
            foreach (var kind in __swigCounter.Values.CountBy(name => name)) Log.Error($"Memory undispose : {kind.Key} ({kind.Value})");
            __swigCounter.Clear();
        }
    }
}
