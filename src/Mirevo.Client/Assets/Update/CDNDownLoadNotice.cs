namespace Mirevo.Client.Assets;

/// <summary>Notices that are shown before the login: a file for each list of regions.</summary>
[AutoCreateSingleton]
public class CDNDownLoadNotice : Singleton<CDNDownLoadNotice>
{
    /// <summary>Fetches the file anew, in its own time.</summary>
    [Pending]
    public void ReqNetRes() { }

    /// <summary>Whether there is a copy here with something in it.</summary>
    /// <param name="bDown">Fetches a missing one, for the next look.</param>
    [Pending]
    public bool CheckFileInLocal(bool bDown) => false;

    /// <summary>The last good text; empty when there was none.</summary>
    [Pending]
    public string GetCDNNoticeJsonString() => "";
}
