namespace Mirevo.Client.App;

/// <summary>The host's splash, permissions and other small services.</summary>
public partial class PlatformBridge
{
    /// <summary>The host's splash has finished.</summary>
    public bool TagSplashFinish { get; set; }

    /// <summary>Shows hints for testers.</summary>
    public bool TagShowTips { get; } = true;

    /// <summary>Receives the answer to <see cref="RequestPermissions"/>.</summary>
    public Action<string>? CallBackPermission { get; set; }

    public void ReadyDoSplash() => HostApi.Do(HostCalls.readyDoSplash);

    public void CheckSplashState() => HostApi.Do(HostCalls.checkSplashState);

    void OnSplashFinish(string result) => TagSplashFinish = true;

    /// <summary>The answer comes through <see cref="CallBackPermission"/>.</summary>
    public void RequestPermissions(string permission) => Try(() => HostApi.Do(HostCalls.RequestPermissions, permission));

    /// <returns>"result2" if granted or if the host doesn't know; "result1" if the player refused it before.</returns>
    public string HavePermission(string permission) => Try(() => HostApi.Text(HostCalls.havePermission, permission), "result2") ?? "";

    /// <summary>Opens the game's page in the system settings.</summary>
    public void SetPermission() => Try(() => HostApi.Do(HostCalls.setPermission));

    void ResultPermission(string permission) => CallBackPermission?.Invoke(permission);

    void ResultPermissionTest(string permission) =>
        UIPopupDialog.OpenYesNo(Localization.GetText("Common_Prompt"), permission, null);

    /// <summary>Adds a saved picture to the player's gallery.</summary>
    public void ScanFile(string path) => Try(() => HostApi.Do(HostCalls.scanFile, path));

    public bool GetAppInstalled(string packageName) => HostApi.Flag(HostCalls.checkAppInstalled, packageName);

    /// <summary>Asks for a rating if the game's shop is installed.</summary>
    public void GoRatingGame(ChannelConfig? cfg)
    {
        if (cfg != null)
            Try(() =>
            {
                if (GetAppInstalled("com.android.vending"))
                    HostApi.Do(HostCalls.ReviewsSdkOpen);
            });
    }

    /// <returns>The publishing platform's notices for a scene, as JSON; empty if there are none.</returns>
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
