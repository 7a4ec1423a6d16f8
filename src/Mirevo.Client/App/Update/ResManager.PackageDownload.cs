/*
 * Fetches the offered package in a coroutine, repeating attempts until one ends without failure,
 * then compares its MD5 with the expected one. A match is moved to RepackedApkPath, marked and
 * handed to CheckRemoteResource, which installs it through TryInstall. A mismatch is deleted and
 * the player is asked again. The request and handler fields belong to the running attempt, so that
 * ApkDownloadDispose can end it from outside the coroutine.
 */
using System.Collections;

namespace Mirevo.Client.App;

/// <summary>Downloads a new version, verifies it and starts the installer.</summary>
public partial class ResManager
{
    /// <summary>Seconds before the next attempt.</summary>
    const float ApkRetryPause = 5;
    /// <summary>Seconds without new data before an attempt is cancelled.</summary>
    const double ApkPatience = 60;

    WebRequest? _apkWebRequest;
    _DownloadHandler? _apkDownloadHandler;

    /// <summary>Stops the download but keeps the partial file for the next attempt.</summary>
    public void ApkDownloadDispose()
    {
        _apkWebRequest?.Dispose();
        _apkDownloadHandler?.OnDispose();
        (_apkWebRequest, _apkDownloadHandler) = (null, null);
    }

    IEnumerator DownloadAndInstallAPK(AppPackage package)
    {
        Screen.SleepTimeout = -1;
        // An earlier run may have been closed after the download but before the check.
        while (!IsIntact(package))
        {
            yield return DownloadOnce(package);
            // Must be read before ApkDownloadDispose, which clears the field. A stalled attempt
            // leaves DownloadOnce with IsDone false, so it is retried like a failed one, with no
            // limit on attempts.
            var isWhole = _apkWebRequest is { IsDone: true, Failure: WebFailure.None };
            ApkDownloadDispose();
            if (isWhole)
                break;
            yield return Wait.Seconds(ApkRetryPause);
        }
        ApkUpdate(eResUpdateState.Downloading, package.Size, package.Size);
        yield return null;
        ApkUpdate(eResUpdateState.CheckApk);
        yield return null;
        // A transfer without failure doesn't prove the contents, so the hash decides.
        if (IsIntact(package))
        {
            ApkUpdate(eResUpdateState.CheckApkSuccess);
            ApkUpdate(eResUpdateState.InstallApk);
            MarkForInstaller();
            yield return CheckRemoteResource();
            yield break;
        }
        // Otherwise the next attempt would continue from the bad bytes.
        Utility.SafeDeleteFile(LocalApkPath);
        ApkUpdate(eResUpdateState.CheckApkFailed);
        UIPopupDialog.OpenYesNo(Localization.GetText("Login_0"), Localization.GetText("Login_1"), OnClickDownloadApk);
    }

    IEnumerator DownloadOnce(AppPackage package)
    {
        var handler = _apkDownloadHandler = new _DownloadHandler(package.Url, LocalApkPath);
        var request = _apkWebRequest = WebRequest.Get(package.Url).Into(handler).Send();
        // Patience counts from the last change in length, not from the start: data arriving after
        // 59 seconds allows another 60, while 60 without any ends the loop.
        var (length, lastGrowth) = (handler.DownedLength, Time.Real);
        while (!request.IsDone && Time.Real - lastGrowth < ApkPatience)
        {
            ApkUpdate(eResUpdateState.Downloading, package.Size, handler.DownedLength);
            yield return null;
            if (handler.DownedLength != length)
                (length, lastGrowth) = (handler.DownedLength, Time.Real);
        }
    }

    void OnClickDownloadApk(ButtonType button)
    {
        if (button == ButtonType.Yes)
            Scheduler.Instance.StartRoutine(CheckRemoteResource());
        else
            GoOnWithoutUpgrade();
    }

    static bool IsIntact(AppPackage package) => File.Exists(LocalApkPath) && ResUtility.md5file(LocalApkPath) == package.Md5;

    static void MarkForInstaller()
    {
        // TryInstall takes the existence of the target as proof of the check, so the move must
        // come after it.
        File.Move(LocalApkPath, RepackedApkPath, overwrite: true);
        Utility.TryCatch(() => AppUtil.WriteApkChannel(RepackedApkPath, GlobalConfig.Instance.GetRewriteChannelId()));
    }

    /// <returns>False if there is no verified package, or on systems where players install it themselves.</returns>
    bool TryInstall()
    {
        if (!File.Exists(RepackedApkPath))
            return false;
        try
        {
            AppUtil.InstallApk(RepackedApkPath);
            return true;
        }
        catch (HostCallException refusal)
        {
            Log.Warning($"The host can't install the new version, so the player has to: {refusal.Message}");
            Utility.SafeDeleteFile(RepackedApkPath);
            // Makes Package null, so CheckRemoteResource offers the upgrade address instead of
            // another download.
            _hasInstaller = false;
            return false;
        }
    }
}
