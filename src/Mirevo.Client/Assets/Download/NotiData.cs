namespace Mirevo.Client.Assets;

/// <summary>How the download of a file has ended.</summary>
/// <param name="name">One of the two constants.</param>
/// <param name="param">The path of the file, or for an error address, path and reason.</param>
public class NotiData(string name, object? param)
{
    public const string UPDATE_FINISH_ONE = "UPDATE_FINISH_ONE";
    public const string UPDATE_ERROR = "UPDATE_ERROR";

    public string evName = name;
    public object? evParam = param;
    public ThreadEvent? Evt;
    public string Url = "";
    public string SavePath = "";
    /// <summary>Of HTTP, when the server has refused; otherwise 0.</summary>
    public long responseCode;
    /// <summary>All who wait for the file.</summary>
    public Action<NotiData>? Callback;

    public bool IsFinished => evName == UPDATE_FINISH_ONE;
}
