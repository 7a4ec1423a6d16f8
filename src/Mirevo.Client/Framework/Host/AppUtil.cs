using System.Text.Json.Nodes;

namespace Mirevo.Client.Framework;

/// <summary>
/// Facts and services of the program around the client, except login, payment and sharing. A call that fails reaches the caller, unless
/// a fallback is named.
/// </summary>
public static partial class AppUtil
{
    public static readonly string[] AndroidPermissions =
        ["android.permission.RECORD_AUDIO", "android.permission.MOUNT_UNMOUNT_FILESYSTEMS"];

    static float? _notchHeight;
    static string? _buildChannelid;
    static string[]? _sCdnUrls;
    static int _androidSDKCode;
    static int? _versionCode;

    public static bool IsPelnoChannel => GetBuildChannelId() == "vietnam";

    public static bool CanUseWebView => GetAndroidOSSdkCode() > 20;

    public static void ReportError(string msg, string stackTrace) => HostApi.Do(HostCalls.reportError, msg, stackTrace);

    public static string GetAppVersion() => GetAppVersionFull();

    public static string GetAppVersionFull() => DebugConfig.AppVersion ?? ProgramVersion.ToString(3);

    /// <summary>Changes with the packaged content, which makes earlier downloads outdated.</summary>
    public static int GetVersionCode() => _versionCode ??= ReadVersionCode();

    /// <summary>In screen pixels. 0 if there is none or the host doesn't know.</summary>
    public static float GetNotchHeight() => _notchHeight ??= IsWide() ? Guarded(() => HostApi.Number(HostCalls.getNotchHeight), 0) : 0;

    public static bool CheckHasFileInApkFile(string? path) =>
        !string.IsNullOrEmpty(path) && Guarded(() => HostApi.Flag(HostCalls.checkHasFileInApkFile, path), false);

    /// <summary>False if the host doesn't answer.</summary>
    public static bool CheckHasPermission(PermissionType t) =>
        Guarded(() => HostApi.Flag(HostCalls.checkHasPermission, AndroidPermissions[(int)t]), false);

    /// <summary>Asks the player if there is no permission yet. False if the host doesn't answer.</summary>
    public static bool CheckPlatformPermission(PermissionType t) =>
        Guarded(() => HostApi.Flag(HostCalls.checkAndRequestPermission, AndroidPermissions[(int)t]), false);

    /// <summary>"sv" if the host doesn't answer.</summary>
    public static string GetBuildChannelId()
    {
        if (string.IsNullOrEmpty(_buildChannelid))
            _buildChannelid = Guarded(() => HostApi.Text(HostCalls.GetBuildChannelId), "sv");
        return _buildChannelid ?? "";
    }

    /// <summary>The download servers for resources. Empty if the host doesn't answer.</summary>
    public static string[] GetCdnUrls() => _sCdnUrls ??= Guarded(() => (HostApi.Text(HostCalls.GetCdnUrls) ?? "").Split(';'), []);

    public static string? GetRegionsFileName() => HostApi.Text(HostCalls.getRegionsFileName);

    public static string? GetHalvexParam() => HostApi.Text(HostCalls.getHalvexParam);

    public static string? GetCustomerGameId() => Guarded(() => HostApi.Text(HostCalls.getCustomerGameId), "");

    public static string? GetStatisticsAppId() => Guarded(() => HostApi.Text(HostCalls.getStatisticsAppId), "");

    public static string? GetCrShareConfig() => Guarded(() => HostApi.Text(HostCalls.getCrShareConfig), null);

    public static string? GetParloShareConfig() => Guarded(() => HostApi.Text(HostCalls.getParloShareConfig), null);

    public static string? GetSinaShareConfig() => Guarded(() => HostApi.Text(HostCalls.getSinaShareConfig), null);

    /// <summary>Logos to show at the start: file names with the seconds to show them.</summary>
    public static string? GetSplashList() => HostApi.Text(HostCalls.getSplashList);

    public static void InstallApk(string localPath) => HostApi.Do(HostCalls.InstallAPK, localPath);

    public static void WriteApkChannel(string localPath, string channelId) => HostApi.Do(HostCalls.WriteApkChannelId, localPath, channelId);

    public static void ShowFeedBack(string text, string userid, string apiurl, string imurl, string language) =>
        HostApi.Do(HostCalls.ShowFeedBack, text, language, apiurl, imurl);

    public static void ForceExit() => HostApi.Do(HostCalls.forceExit);

    public static string? GetSharePlatforms() => HostApi.Text(HostCalls.getSharePlatforms);

    public static string? GetSupportLanguages() => HostApi.Text(HostCalls.getSupportLanguages);

    public static string? GetLoginTypes() => HostApi.Text(HostCalls.getLoginTypes);

    public static string? GetBaseConfig() => HostApi.Text(HostCalls.getBaseConfig);

    /// <summary>0 if the host doesn't answer. The next call then asks again.</summary>
    public static int GetAndroidOSSdkCode()
    {
        if (_androidSDKCode == 0)
            _androidSDKCode = (int)Guarded(() => HostApi.Number(HostCalls.getOSSdkCode), 0);
        return _androidSDKCode;
    }

    /// <summary>The level of a new device, so that all settings are available.</summary>
    public static int GetSystemApiLevel() => 30;

    public static string GetNVoiceAppID_AppKey()
    {
        try
        {
            return HostApi.Text(HostCalls.getNVoiceAppID_AppKey) ?? "";
        }
        catch (Exception exception)
        {
            Log.Error($"The voice service has no settings: {exception.Message}");
            return "";
        }
    }

    public static bool GetAndroidApkIsInstalled(string pkgName) => HostApi.Flag(HostCalls.checkAppInstalled, pkgName);

    /// <summary>Memory used by the program, in bytes.</summary>
    public static long GetUsedMemory() => Device.UsedMemory;

    /// <summary>Clears all cached values.</summary>
    internal static void Reset()
    {
        (_notchHeight, _buildChannelid, _sCdnUrls, _androidSDKCode, _versionCode) = (null, null, null, 0, null);
        _loginTypes = null;
        _baseCfgDic.Clear();
    }

    static Version ProgramVersion => typeof(AppUtil).Assembly.GetName().Version!;

    static int ReadVersionCode() =>
        Guarded(() => JsonNode.Parse(Utility.ReadStreamingAssetsText("build.json") ?? "{}")?["VersionCode"]?.GetValue<int>(), null) ?? 1;

    static bool IsWide() => 2 * Screen.Height < Screen.Width;

    static T Guarded<T>(Func<T> call, T fallback)
    {
        try
        {
            return call();
        }
        catch (Exception)
        {
            return fallback;
        }
    }
}
