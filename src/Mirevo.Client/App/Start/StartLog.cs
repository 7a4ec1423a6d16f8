using System.Diagnostics;
using Mirevo.Client.Debug;

namespace Mirevo.Client.App;

/// <summary>Tells developers where the time between the start of the program and the lobby goes. Silent outside of debug mode.</summary>
public static class StartLog
{
    static readonly DateTime began = Process.GetCurrentProcess().StartTime;
    static double last;

    /// <summary>A phase is complete.</summary>
    public static void Note(string phase)
    {
        if (!DebugConfig.IsDebugMode)
            return;
        var now = (DateTime.Now - began).TotalMilliseconds;
        Log.Info($"Start: {phase,-18} {now - last,6:0} ms, {now,6:0} ms in all");
        last = now;
    }
}
