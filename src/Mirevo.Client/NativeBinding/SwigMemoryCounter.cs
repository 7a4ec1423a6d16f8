using System.Diagnostics;

namespace Mirevo.Client.NativeBinding;

/// <summary>
/// Lists the native objects the client owns, so debug builds can report those a battle forgot to dispose. Release builds record
/// nothing.
/// </summary>
[AutoCreateSingleton]
public sealed class SwigMemoryCounter : Singleton<SwigMemoryCounter>
{
    readonly Dictionary<nint, string> _swigCounter = [];

    public int Count => _swigCounter.Count;

    [Conditional("DEBUG")]
    public void AddPointerRefrence(nint pointer, IDisposable owner)
    {
        if (pointer == 0)
            return;
        lock (_swigCounter)
            _swigCounter[pointer] = owner.GetType().Name;
    }

    [Conditional("DEBUG")]
    public void RemovePointer(nint pointer)
    {
        lock (_swigCounter)
            _swigCounter.Remove(pointer);
    }

    /// <summary>Logs all objects that should have been disposed by now, and forgets them.</summary>
    public void Check()
    {
        lock (_swigCounter)
        {
            foreach (var kind in _swigCounter.Values.CountBy(name => name))
                Log.Error($"Memory undispose : {kind.Key} ({kind.Value})");
            _swigCounter.Clear();
        }
    }
}
