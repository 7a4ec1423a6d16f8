namespace Mirevo.Client.Framework;

/// <summary>
/// The sink of exceptions: those that the engine logs on the main thread and those that guarded code passes on. What becomes of
/// them is up to the subscriber.
/// </summary>
[AutoCreateSingleton]
public class LogHandler : Singleton<LogHandler>
{
    int _mainThread;

    /// <summary>Message and stack trace.</summary>
    public Action<string, string>? HandleExceptionCallback;

    public override void Initialize()
    {
        _mainThread = Environment.CurrentManagedThreadId;
        Log.Written += OnLogged;
        AtEnd(() => Log.Written -= OnLogged);
    }

    public void LogCallback(string condition, string stackTrace, LogKind kind)
    {
        if (kind == LogKind.Exception)
            HandleExceptionCallback?.Invoke(condition, stackTrace);
    }

    public void AddException(string condition) => AddException(condition, Environment.StackTrace);

    public void AddException(Exception ex) => AddException(ex.Message, ex.StackTrace ?? "");

    public void AddException(string condition, string stackTrace) => LogCallback(condition, stackTrace, LogKind.Exception);

    void OnLogged(LogKind kind, string text, string? trace)
    {
        if (Environment.CurrentManagedThreadId == _mainThread)
            LogCallback(text, trace ?? "", kind);
    }
}
