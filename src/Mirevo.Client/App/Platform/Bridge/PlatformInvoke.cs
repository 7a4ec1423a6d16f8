namespace Mirevo.Client.App;

/// <summary>Host services that work before <see cref="PlatformBridge"/> exists.</summary>
public static class PlatformInvoke
{
    public static readonly string[] AndroidPermissions = ["android.permission.RECORD_AUDIO"];

    static float? _notchHeight;

    public static void ReportError(string errStr) => HostApi.Do(HostCalls.reportError, errStr, null);

    /// <summary>In pixels.</summary>
    public static float GetNotchHeight() => _notchHeight ??= AppUtil.GetNotchHeight();

    public static int GetVersionCode() => AppUtil.GetVersionCode();

    /// <param name="t">Index in <see cref="AndroidPermissions"/>.</param>
    public static bool CheckPlatformPermission(int t) =>
        AndroidPermissions[t] is var name
        && (name == "" || PlatformBridge.Try(() => HostApi.Flag(HostCalls.checkAndRequestPermission, name), false));

    public static string GetBuildChannelId() => AppUtil.GetBuildChannelId();

    public static string GetDownloadChannelId() => PlatformBridge.Try(() => HostApi.Text(HostCalls.GetDownloadChannelId), "sv") ?? "";

    public static string? GetStatisticsAppId() => AppUtil.GetStatisticsAppId();

    public static string? GetCrShareConfig() => AppUtil.GetCrShareConfig();

    public static string? GetParloShareConfig() => AppUtil.GetParloShareConfig();

    public static string? GetSplashList() => AppUtil.GetSplashList();

    public static void InstallApk(string localPath) => AppUtil.InstallApk(localPath);

    public static void ShowFeedBack(string text, string userid, string apiurl, string imurl, string language) =>
        AppUtil.ShowFeedBack(text, userid, apiurl, imurl, language);

    public static void ForceExit() => AppUtil.ForceExit();
}
