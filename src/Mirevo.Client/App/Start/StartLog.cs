using System.Diagnostics;

namespace Mirevo.Client.App;

/// <summary>Logs how long each phase between program start and lobby takes. Only active in debug mode.</summary>
public static class StartLog
{
    static readonly DateTime _began = Process.GetCurrentProcess().StartTime.ToUniversalTime();
    static double _last;
    static bool _isOver;

    /// <summary>Logs the end of a phase.</summary>
    public static void Note(string phase)
    {
        if (!DebugConfig.IsDebugMode || _isOver)
            return;
        var now = (DateTime.UtcNow - _began).TotalMilliseconds;
        Log.Info($"Start: {phase,-18} {now - _last,6:0} ms, {now,6:0} ms in all");
        _last = now;
    }

    /// <summary>Logs the last phase: the player can start playing.</summary>
    public static void End(string phase)
    {
        Note(phase);
        _isOver = true;
    }
}
