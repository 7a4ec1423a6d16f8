/*
 * Fills the developer overrides from preferences and from text files in the persistent folder.
 * Reload calls ReadFiles between Reset and Apply, so the log setting and listeners of Changed
 * already see the values read here. SetServerUrl and the two download coroutines update both file
 * and property, without raising Changed.
 */
using System.Collections;

namespace Mirevo.Client.Framework;

public static partial class DebugConfig
{
    public const string ManualDeviceIdKey = "DEBUG_MANUAL_DEVICE_ID";
    public const string ManualNoticeEnvKey = "DEBUG_MANUAL_NOTICE_ENV";

    const string ServerListFile = "mirevo_serverlist.txt";
    const string NoticeListFile = "mirevo_noticelist.txt";
    const string ServerUrlFile = "mirevo_svrurl.txt";
    const string ConfigFile = "mirevo_debugconfig.txt";

    /// <summary>Only from this machine: whoever writes the lists decides where testers send their passwords.</summary>
    const string ListFolder = "http://127.0.0.1:8000/debug/";

    /// <summary>Stores the server for the next starts; empty removes the override.</summary>
    public static void SetServerUrl(string? url)
    {
        if (string.IsNullOrEmpty(url))
            Utility.DeletePersistentFile(ServerUrlFile);
        else
            Utility.SavePersistentText(ServerUrlFile, url);
        // The running client gets the text as given; Reload trims it when it reads the file.
        ServerUrl = url;
    }

    public static IEnumerator DownloadServerList() => Download(ServerListFile, static lines => ServerList = lines);

    public static IEnumerator DownloadNoticeList() => Download(NoticeListFile, static lines => NoticeList = lines);

    static partial void ReadFiles()
    {
        // An empty setting counts as none, so DeviceId becomes null rather than an empty id.
        DeviceId = Prefs.GetText(ManualDeviceIdKey) is { Length: > 0 } id ? id : null;
        NoticeEnv = Prefs.GetText(ManualNoticeEnvKey);
        ServerList = Utility.SearchPersistentLines(ServerListFile);
        NoticeList = Utility.SearchPersistentLines(NoticeListFile);
        // Needs at least one line and uses only the first; a missing or empty file leaves the null
        // from Reset.
        if (Utility.SearchPersistentLines(ServerUrlFile) is [var address, ..])
            ServerUrl = address.Trim();

        var config = new Dictionary<string, string>();
        new ByteReader(Utility.SearchPersistentBytes(ConfigFile)).ReadDictionary(config);
        // A "server" entry wins over the address from the file above, which serves as the
        // fallback. This order matters, because the fallback is the property's current value.
        ServerUrl = config.GetValueOrDefault("server", ServerUrl!);
        AppVersion = config.GetValueOrDefault("version");
        // Only "true" in any letter case switches debug mode on; "1" or a missing entry leaves it
        // off.
        IsDebugMode = config.GetValueOrDefault("debug", "").Equals("true", StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>What couldn't be downloaded stays as it was.</summary>
    static IEnumerator Download(string file, Action<string[]> take)
    {
        using var request = WebRequest.Get(ListFolder + file).Send();
        // The caller must resume this only when the request is finished, since Failure and Bytes
        // are read right after.
        yield return request;
        if (request.Failure != WebFailure.None)
        {
            Log.Warning($"No list from {request.Address}: {request.Error}");
            yield break;
        }
        // Saved first and then read back, so the list in memory comes from the same reader that
        // ReadFiles uses at the next Reload.
        Utility.SavePersistentBytes(file, request.Bytes);
        take(Utility.SearchPersistentLines(file));
    }
}
