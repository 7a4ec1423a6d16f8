namespace Mirevo.Engine;

public enum LogKind { Info, Warning, Error, Exception }

/// <summary>
/// Where the engine and the game report what happened. Whoever keeps or shows lines listens to <see cref="Written"/>. Any thread.
/// </summary>
public static class Log
{
    /// <summary>Kind, text and, for exceptions, the stack trace.</summary>
    public static event Action<LogKind, string, string?>? Written;

    /// <summary>Whatever is less grave is not reported.</summary>
    public static LogKind Least { get; set; }

    public static void Info(string text) => Write(LogKind.Info, text);
    public static void Warning(string text) => Write(LogKind.Warning, text);
    public static void Error(string text) => Write(LogKind.Error, text);

    /// <param name="where">What was being done, so that the line can be understood alone.</param>
    public static void Exception(Exception exception, string? where = null)
        => Write(LogKind.Exception, where == null ? exception.Message : $"{where}: {exception.Message}", exception.ToString());

    static void Write(LogKind kind, string text, string? trace = null)
    {
        if (kind < Least)
            return;
        if (Written is { } written)
            written(kind, text, trace);
        else
            Console.Error.WriteLine(trace ?? $"{kind}: {text}");
    }
}
