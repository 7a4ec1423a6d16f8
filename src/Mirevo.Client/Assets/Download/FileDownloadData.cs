namespace Mirevo.Client.Assets;

/// <summary>A running download.</summary>
public class FileDownloadData(ThreadEvent evt, WebRequest uwr)
{
    public readonly ThreadEvent Evt = evt;
    public readonly WebRequest uwr = uwr;
    public readonly string SavePath = evt.SavePath;
    /// <summary>Callbacks of everyone waiting for the file.</summary>
    public Action<NotiData>? Callback = evt.Callback;

    public bool TagExtract => Evt.Key == ThreadEvent.ResourceExtract;
}
