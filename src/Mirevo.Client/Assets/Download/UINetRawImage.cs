namespace Mirevo.Client.Assets;

/// <summary>Shows a picture out of the net, and keeps it on the disk.</summary>
public static class UINetRawImage
{
    /// <param name="url">Path on the content network.</param>
    /// <param name="download">Fetches a missing one.</param>
    [Pending]
    public static bool CheckFileInLocal(string url, bool download) => false;

    /// <param name="url">A whole address.</param>
    [Pending]
    public static bool CheckFixedCDNFileInLocal(string url, bool download) => false;
}
