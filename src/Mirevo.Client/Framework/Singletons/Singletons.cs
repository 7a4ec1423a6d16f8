namespace Mirevo.Client.Framework;

/// <summary>All singletons that live, whatever their base. Main thread only, like most of them.</summary>
public static class Singletons
{
    static readonly List<Action> ends = [];

    /// <summary>How many live.</summary>
    public static int Count => ends.Count;

    /// <summary>Ends them all, the newest first, as after the program's last frame. Those that come back meanwhile are ended too.</summary>
    public static void EndAll()
    {
        for (var left = 5 * ends.Count; ends.Count > 0 && left > 0; left--)
        {
            var end = ends[^1];
            end();
            ends.Remove(end);
        }
    }

    /// <param name="end">The static method that ends it, the same each time.</param>
    internal static void Add(Action end) => ends.Add(end);

    internal static void Remove(Action end) => ends.Remove(end);
}
