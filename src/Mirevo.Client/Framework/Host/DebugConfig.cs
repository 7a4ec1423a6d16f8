namespace Mirevo.Client.Framework;

/// <summary>
/// What developers can override with files in the client's data folder. Copies for players are built without the half that reads them.
/// </summary>
public static partial class DebugConfig
{
    /// <summary>Everything was read again.</summary>
    public static readonly Signal Changed = new();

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

    /// <summary>At the start, and whenever the program returns to the foreground.</summary>
    public static void Reload()
    {
        Reset();
        ReadFiles();
        Apply();
        Changed.Invoke();
    }

    public static void Reset() => (ServerUrl, AppVersion, IsDebugMode) = (null, null, false);

    public static void Apply() => DebugLogger.EnableNormalLog = IsDebugMode;

    static partial void ReadFiles();
}
