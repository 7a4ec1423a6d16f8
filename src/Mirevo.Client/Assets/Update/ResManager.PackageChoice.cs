using System.Collections;

namespace Mirevo.Client.Assets;

/// <summary>Offers a new program: by way of the outside updater, the content network or the shop.</summary>
public partial class ResManager
{
    AppPackageSearch? _packages;
    bool _hasInstaller = true;

    /// <summary>What the server's files hold, checked or not.</summary>
    public static string LocalApkPath => Utility.PersistentDataPath + "/apks/djtmp.apk";

    /// <summary>Checked and marked with its edition, for the installer.</summary>
    public static string RepackedApkPath => Utility.PersistentDataPath + "/apks/djtmp2.apk";

    /// <summary>Null when the player has to get the new program elsewhere.</summary>
    AppPackage? Package => _hasInstaller ? _packages?.Found : null;

    IEnumerator FindUpgrade()
    {
        var isOutside = false;
        yield return CheckLeBianIsEnable(isEnabled => isOutside = isEnabled);
        if (isOutside)
        {
            Log.Info("The outside updater takes over.");
            QueryLeBianUpdate();
            yield break;
        }
        yield return CheckRemoteResource();
    }

    /// <summary>The host may want the outside updater, and the content network keep it out of a version.</summary>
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

    /// <summary>With what an earlier download has brought.</summary>
    static string SizeText(AppPackage package)
    {
        const float Megabyte = 1 << 20;
        var handler = new _DownloadHandler(package.Url, LocalApkPath);
        handler.OnDispose();
        var here = handler.DownedLength == 0 ? "" : $"{handler.DownedLength / Megabyte:0.00}/";
        return $"{here}{package.Size / Megabyte:0.00}M";
    }
}
