using System.Diagnostics;
using Mirevo.Client.Debug;

namespace Mirevo.Client.App;

/// <summary>Tells developers where the time between the start of the program and the lobby goes. Silent outside of debug mode.</summary>
public static class StartLog
{
    static readonly DateTime began = Process.GetCurrentProcess().StartTime;
    static double last;
    static bool isOver;

    /// <summary>A phase is complete.</summary>
    public static void Note(string phase)
    {
        if (!DebugConfig.IsDebugMode || isOver)
            return;
        var now = (DateTime.Now - began).TotalMilliseconds;
        Log.Info($"Start: {phase,-18} {now - last,6:0} ms, {now,6:0} ms in all");
        last = now;
    }

    /// <summary>The player can begin. What comes later is no part of the start.</summary>
    public static void End(string phase)
    {
        Note(phase);
        isOver = true;
    }
}
