namespace Mirevo.Client.Framework;

/// <summary>
/// Settings that testers can override with files in the client's data folder. Read again whenever the program returns
/// to the foreground.
/// </summary>
public static class DebugConfig
{
    public const string ManualDeviceIdKey = "DEBUG_MANUAL_DEVICE_ID";
    public const string ManualNoticeEnvKey = "DEBUG_MANUAL_NOTICE_ENV";

    const string ServerListFile = "mirevo_serverlist.txt";
    const string NoticeListFile = "mirevo_noticelist.txt";
    const string ServerUrlFile = "mirevo_svrurl.txt";
    const string ConfigFile = "mirevo_debugconfig.txt";

    static DebugConfig() => Reload();

    /// <summary>Host and port of the server to log in to; several with ';' between them.</summary>
    public static string? ServerUrl { get; private set; }

    /// <summary>Overrides the program's version; null if not set.</summary>
    public static string? AppVersion { get; private set; }

    /// <summary>Enables developer tools and the full log.</summary>
    public static bool IsDebugMode { get; private set; }

    /// <summary>Servers and notice services to choose from, written as "[name]address".</summary>
    public static string[] ServerList { get; private set; } = [];

    public static string[] NoticeList { get; private set; } = [];

    /// <summary>Overrides the id of this device; null if not set.</summary>
    public static string? DeviceId { get; set; }

    /// <summary>The chosen entry of <see cref="NoticeList"/>, or an empty text.</summary>
    public static string NoticeEnv { get; set; } = "";

    public static void Reload()
    {
        Reset();
        DeviceId = Prefs.GetText(ManualDeviceIdKey) is { Length: > 0 } id ? id : null;
        NoticeEnv = Prefs.GetText(ManualNoticeEnvKey);
        ServerList = Utility.SearchPersistentLines(ServerListFile);
        NoticeList = Utility.SearchPersistentLines(NoticeListFile);
        if (Utility.SearchPersistentLines(ServerUrlFile) is [var address, ..])
            ServerUrl = address.Trim();

        var config = new Dictionary<string, string>();
        new ByteReader(Utility.SearchPersistentBytes(ConfigFile)).ReadDictionary(config);
        ServerUrl = config.GetValueOrDefault("server", ServerUrl!);
        AppVersion = config.GetValueOrDefault("version");
        IsDebugMode = config.GetValueOrDefault("debug", "").Equals("true", StringComparison.OrdinalIgnoreCase);
        Apply();
    }

    public static void Reset() => (ServerUrl, AppVersion, IsDebugMode) = (null, null, false);

    public static void Apply() => DebugLogger.EnableNormalLog = IsDebugMode;

    /// <summary>Stores the server for the next starts; empty removes the override.</summary>
    public static void SetServerUrl(string? url)
    {
        if (string.IsNullOrEmpty(url))
            Utility.DeletePersistentFile(ServerUrlFile);
        else
            Utility.SavePersistentText(ServerUrlFile, url);
        ServerUrl = url;
    }
}
