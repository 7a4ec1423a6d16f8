namespace Mirevo.Client.Assets;

/// <summary>The result of a download.</summary>
/// <param name="name">One of the two constants.</param>
/// <param name="param">The path of the file; for an error: address, path and reason.</param>
public class NotiData(string name, object? param)
{
    public const string UPDATE_FINISH_ONE = "UPDATE_FINISH_ONE";
    public const string UPDATE_ERROR = "UPDATE_ERROR";

    public string evName = name;
    public object? evParam = param;
    public ThreadEvent? Evt;
    public string Url = "";
    public string SavePath = "";
    /// <summary>HTTP status if the server refused; otherwise 0.</summary>
    public long responseCode;
    /// <summary>Callbacks of everyone waiting for the file.</summary>
    public Action<NotiData>? Callback;

    public bool IsFinished => evName == UPDATE_FINISH_ONE;
}
