namespace Mirevo.Client.Assets;

/// <summary>A download on its way.</summary>
public class FileDownloadData(ThreadEvent evt, WebRequest uwr)
{
    public readonly ThreadEvent Evt = evt;
    public readonly WebRequest uwr = uwr;
    public readonly string SavePath = evt.SavePath;
    /// <summary>Of all who wait for the file.</summary>
    public Action<NotiData>? Callback = evt.Callback;

    public bool TagExtract => Evt.Key == ThreadEvent.ResourceExtract;
}
