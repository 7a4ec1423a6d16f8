namespace Mirevo.Client.App;

/// <summary>Splash, permissions and other small services of the host.</summary>
public partial class PlatformBridge
{
    /// <summary>The host's splash is over; it never comes again.</summary>
    public bool TagSplashFinish { get; set; }

    /// <summary>Testers see their hints.</summary>
    public bool TagShowTips { get; } = true;

    /// <summary>Takes the answer to <see cref="RequestPermissions"/>.</summary>
    public Action<string>? CallBackPermission { get; set; }

    public void ReadyDoSplash() => HostApi.Do(HostCalls.readyDoSplash);

    public void CheckSplashState() => HostApi.Do(HostCalls.checkSplashState);

    void OnSplashFinish(string result) => TagSplashFinish = true;

    /// <summary>The answer comes through <see cref="CallBackPermission"/>.</summary>
    public void RequestPermissions(string permission) => Try(() => HostApi.Do(HostCalls.RequestPermissions, permission));

    /// <returns>"result2" for a granted permission, also when the host does not tell; "result1" for one that was refused before.</returns>
    public string HavePermission(string permission) => Try(() => HostApi.Text(HostCalls.havePermission, permission), "result2") ?? "";

    /// <summary>Opens the system's settings of the program.</summary>
    public void SetPermission() => Try(() => HostApi.Do(HostCalls.setPermission));

    void ResultPermission(string permission) => CallBackPermission?.Invoke(permission);

    void ResultPermissionTest(string permission) =>
        UIPopupDialog.OpenYesNo(Localization.GetText("Common_Prompt"), permission, null);

    /// <summary>Puts a saved picture where the player looks for pictures.</summary>
    public void ScanFile(string path) => Try(() => HostApi.Do(HostCalls.scanFile, path));

    public bool GetAppInstalled(string packageName) => HostApi.Flag(HostCalls.checkAppInstalled, packageName);

    /// <summary>Asks for a rating where the game came from a shop that takes them.</summary>
    public void GoRatingGame(ChannelConfig? cfg)
    {
        if (cfg != null)
            Try(() =>
            {
                if (GetAppInstalled("com.android.vending"))
                    HostApi.Do(HostCalls.ReviewsSdkOpen);
            });
    }

    /// <returns>The notices of the publishing platform for a scene, as JSON; empty when the host has none.</returns>
    public string GetAllTypeNoticeData(string scene) => Try(() => HostApi.Text(HostCalls.getAllTypeNoticeData, scene), "") ?? "";

    internal static void Try(Action call) => Try(() =>
    {
        call();
        return true;
    }, false);

    internal static T Try<T>(Func<T> call, T fallback)
    {
        try
        {
            return call();
        }
        catch (HostCallException exception)
        {
            Log.Warning(exception.Message);
            return fallback;
        }
    }
}
