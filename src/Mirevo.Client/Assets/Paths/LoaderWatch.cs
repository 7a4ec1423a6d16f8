using System.Diagnostics;

namespace Mirevo.Client.Assets;

/// <summary>Measures loads by name.</summary>
public static class LoaderWatch
{
    static readonly Dictionary<string, Stopwatch> _watchDic = [];

    public static void Begin(string name)
    {
        if (!_watchDic.TryGetValue(name, out var watch))
            _watchDic[name] = watch = new Stopwatch();
        watch.Restart();
    }

    /// <returns>Null for a name that wasn't started.</returns>
    public static Stopwatch? End(string name)
    {
        if (_watchDic.Remove(name, out var watch))
            watch.Stop();
        return watch;
    }

    public static double GetWatchTotalMillisecondsAndEnd(string name) => End(name)?.Elapsed.TotalMilliseconds ?? 0;

    public static void Clear() => _watchDic.Clear();
}
