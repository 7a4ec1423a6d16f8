namespace Mirevo.Client.Framework;

/// <summary>All singletons that live, whatever their base. Main thread only, like most of them.</summary>
public static class Singletons
{
    static readonly List<Action> _ends = [];

    /// <summary>How many live.</summary>
    public static int Count => _ends.Count;

    /// <summary>Ends them all, the newest first, as after the program's last frame. Those that come back meanwhile are ended too.</summary>
    public static void EndAll()
    {
        for (var left = 5 * _ends.Count; _ends.Count > 0 && left > 0; left--)
        {
            var end = _ends[^1];
            end();
            _ends.Remove(end);
        }
    }

    /// <param name="end">The static method that ends it, the same each time.</param>
    internal static void Add(Action end) => _ends.Add(end);

    internal static void Remove(Action end) => _ends.Remove(end);
}
