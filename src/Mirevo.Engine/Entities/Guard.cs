using System.Diagnostics;

namespace Mirevo.Engine;

/// <summary>Checks that only debug builds make: they cost time in paths that are walked thousands of times a frame.</summary>
static class Guard
{
    [ThreadStatic] static bool _inBackground;

    [Conditional("DEBUG")]
    public static void MainThread(World world, string operation)
    {
        if (Environment.CurrentManagedThreadId != world.ThreadId)
            throw new InvalidOperationException(
                $"{operation} belongs to the thread of world '{world.Name}'{world.RunningText}; jobs queue commands instead.");
    }

    /// <summary>A job in the background runs on while the storage changes under it.</summary>
    [Conditional("DEBUG")]
    public static void Storage(Type type)
    {
        if (_inBackground)
            throw new InvalidOperationException($"A background job may not touch {type.Name} of entities: give it the data it needs.");
    }

    [Conditional("DEBUG")]
    public static void Background(bool isBackground) => _inBackground = isBackground;
}
