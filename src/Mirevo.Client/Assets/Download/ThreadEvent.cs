namespace Mirevo.Client.Assets;

/// <summary>A request for a file.</summary>
public class ThreadEvent
{
    /// <summary>Downloads a file.</summary>
    public const string UpdateDownload = "UpdateDownload";
    /// <summary>Copies a packaged file.</summary>
    public const string ResourceExtract = "ResourceExtract";

    public string Key = "";

    /// <summary>The address, then the path to write to.</summary>
    public List<object> evParams = [];

    public Action<NotiData>? Callback;

    public string Url => $"{evParams[0]}";

    public string SavePath => $"{evParams[1]}";

    public static ThreadEvent Download(string url, string savePath, Action<NotiData>? callback = null) =>
        new() { Key = UpdateDownload, evParams = [url, savePath], Callback = callback };
}
