namespace Mirevo.Client.Assets;

/// <summary>A file that somebody wants.</summary>
public class ThreadEvent
{
    /// <summary>A file of the network.</summary>
    public const string UpdateDownload = "UpdateDownload";
    /// <summary>A copy of a packaged one.</summary>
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
