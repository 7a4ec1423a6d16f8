namespace Mirevo.Client.Popups;

/// <summary>A question with one or two buttons. There is one dialog; the next question takes its place.</summary>
public static class UIPopupDialog
{
    static Action<ButtonType>? _callback;

    /// <summary>The question that is open; null when there is none.</summary>
    [Pending]
    internal static string? Question { get; private set; }

    public static bool IsVisable => Question != null;

    [Pending]
    public static void Open1(string title, string msg, string? btnTxt, Action<ButtonType>? callback, string? msg2 = null, string popupType = "Common") =>
        Open(msg, callback);

    [Pending]
    public static void Open2(string title, string msg, string? yes, string? no, Action<ButtonType>? callback, string? msg2 = null, string popupType = "Common") =>
        Open(msg, callback);

    [Pending]
    public static void OpenYesNo(string title, string msg, Action<ButtonType>? callback, string? msg2 = null) => Open(msg, callback);

    public static bool IsWaitingCallback(Action<ButtonType>? callback) => Question != null && _callback == callback;

    /// <summary>As if that button had been pressed.</summary>
    public static void Close(ButtonType btn)
    {
        if (Question == null)
            return;
        Question = null;
        _callback?.Invoke(btn);
    }

    [Pending]
    public static void DestroyInstance() => Question = null;

    static void Open(string msg, Action<ButtonType>? callback)
    {
        Log.Info(msg);
        (Question, _callback) = (msg, callback);
    }
}
