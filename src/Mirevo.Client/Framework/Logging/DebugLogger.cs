using System.Diagnostics;
using EngineLog = Mirevo.Engine.Log;

namespace Mirevo.Client.Framework;

/// <summary>
/// Front end of the diagnosis. Errors and steps are written in debug mode only. Everything else prints nothing, and calls of it cost
/// nothing unless the build defines DIAGNOSIS.
/// </summary>
public static partial class DebugLogger
{
    public static readonly DebugFilter filter = new();

    static bool _enableNormalLog;

    /// <summary>Also writes messages other than errors to the engine's log.</summary>
    public static bool EnableNormalLog
    {
        get => _enableNormalLog;
        set
        {
            _enableNormalLog = value;
            EngineLog.Least = value ? LogKind.Info : LogKind.Error;
        }
    }

    [Conditional("DIAGNOSIS")]
    public static void Log(object? message) { }

    [Conditional("DIAGNOSIS")]
    public static void LogWarning(object? message) { }

    [Conditional("DIAGNOSIS")]
    public static void Print(object? obj) { }

    [Conditional("DIAGNOSIS")]
    public static void Print(Color color, object? obj) { }

    [Conditional("DIAGNOSIS")]
    public static void PrintFormat(Color color, object? obj) { }

    [Conditional("DIAGNOSIS")]
    public static void PrintFormat(string format, params object?[] args) { }

    [Conditional("DIAGNOSIS")]
    public static void PrintFormat(Color color, string format, params object?[] args) { }

    public static void Assert(bool condi, string? msg = null) { }

    public static void LogError(object? message)
    {
        if (DebugConfig.IsDebugMode)
            EngineLog.Error($"{message}");
    }

    /// <summary>Something ordinary, for whoever follows a feature in debug mode.</summary>
    public static void LogStep(object? message)
    {
        if (DebugConfig.IsDebugMode)
            EngineLog.Info($"{message}");
    }

    public static void LogErrorStack(object? message)
    {
        if (DebugConfig.IsDebugMode)
            EngineLog.Error($"{message}/{Environment.StackTrace}");
    }
}
