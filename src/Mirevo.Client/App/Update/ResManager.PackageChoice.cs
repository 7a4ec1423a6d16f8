using System.Collections;

namespace Mirevo.Client.App;

/// <summary>Offers a new version through the external updater, the content network or the shop.</summary>
public partial class ResManager
{
    AppPackageSearch? _packages;
    bool _hasInstaller = true;

    /// <summary>The downloaded package, possibly not verified yet.</summary>
    public static string LocalApkPath => Utility.PersistentDataPath + "/apks/djtmp.apk";

    /// <summary>The verified package, marked with its edition and ready to install.</summary>
    public static string RepackedApkPath => Utility.PersistentDataPath + "/apks/djtmp2.apk";

    /// <summary>Null if the player has to get the new version elsewhere.</summary>
    AppPackage? Package => _hasInstaller && HostApi.Host?.Knows(HostCalls.InstallAPK) == true ? _packages?.Found : null;

    IEnumerator FindUpgrade()
    {
        var isOutside = false;
        yield return CheckLeBianIsEnable(isEnabled => isOutside = isEnabled);
        if (isOutside)
        {
            Log.Info("Starting the external updater.");
            QueryLeBianUpdate();
            yield break;
        }
        yield return CheckRemoteResource();
    }

    /// <summary>The host can enable the external updater, and the content network can disable it for a version.</summary>
    IEnumerator CheckLeBianIsEnable(Action<bool> result)
    {
        if (HostApi.Flag(HostCalls.useLeBianHotUpdate))
            yield return _packages!.IsCDNExistLeBianFile(exists => result(!exists));
    }

    IEnumerator CheckRemoteResource()
    {
        if (TryInstall())
        {
            yield return null;
            AppUtil.ForceExit();
            yield break;
        }
        yield return _packages!.Run();
        var size = Package == null ? "" : SizeText(Package);
        var text = (_upgradeType, Package) switch
        {
            (VERSIONUPGRADETYPE.Force, null) => Localization.GetText("Login_2"),
            (VERSIONUPGRADETYPE.Optional, null) => Localization.GetText("Login_3"),
            (VERSIONUPGRADETYPE.Force, _) => Localization.GetText("Login_4", size),
            _ => Localization.GetText("Login_5", size),
        };
        UIPopupDialog.OpenYesNo(Localization.GetText("Login_0"), text, OnClickUpgrade, _upgradeApkMsg);
    }

    void OnClickUpgrade(ButtonType button)
    {
        if (button != ButtonType.Yes)
        {
            GoOnWithoutUpgrade();
        }
        else if (Package is { } package)
        {
            Scheduler.Instance.StartRoutine(DownloadAndInstallAPK(package));
        }
        else
        {
            AppUtil.OpenUrlFromBrowser(_upgradeUrl);
            AppUtil.ForceExit();
        }
    }

    void GoOnWithoutUpgrade()
    {
        if (IsUpgradeNeeded)
            AppUtil.ForceExit();
        else
            ApkUpdate(eResUpdateState.Finish);
    }

    /// <summary>Size of the package, including how much has already been downloaded.</summary>
    static string SizeText(AppPackage package)
    {
        const float Megabyte = 1 << 20;
        var handler = new _DownloadHandler(package.Url, LocalApkPath);
        handler.OnDispose();
        var here = handler.DownedLength == 0 ? "" : $"{handler.DownedLength / Megabyte:0.00}/";
        return $"{here}{package.Size / Megabyte:0.00}M";
    }
}
