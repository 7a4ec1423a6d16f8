namespace Mirevo.Client.Assets;

/// <summary>Asks the server whether the program is new enough.</summary>
public partial class ResManager
{
    /// <summary>Needs the link to the lobby server.</summary>
    /// <param name="callback">State, bytes in all, bytes done, and for another server its address.</param>
    [Pending]
    public void ProcessApkUpdate(Action<eResUpdateState, ulong, ulong, object?> callback)
    {
        _apkCallback = callback;
        ApkUpdate(eResUpdateState.Finish);
    }

    /// <summary>Lets the outside updater of the program take over.</summary>
    [Pending]
    public void QueryLeBianUpdate() { }

    [Pending]
    public void ApkDownloadDispose() { }
}
