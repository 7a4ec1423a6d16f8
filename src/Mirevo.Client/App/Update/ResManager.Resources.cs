/*
 * Compares the installed resource version with the server's and brings it up to date.
 * ReqResourceCheck sends the question and starts a timer; whichever comes first, answer or timer,
 * goes through RspResourceCheck, which finishes, falls back to the packaged resources or starts a
 * ResDownload. OnDownloaded then merges the result through MoveTempResAndMap and reports the final
 * state. _versionChecking lets one outcome through per check, and _download blocks a second
 * download while one is running.
 */
namespace Mirevo.Client.App;

/// <summary>Asks the server for the current resource version and downloads changed files.</summary>
public partial class ResManager
{
    /// <summary>Seconds to wait for the answer.</summary>
    const float ResourceCheckTimeOut = 10;

    static readonly object _checkLock = CSMsgID.ReqResourceVersionCheck;

    bool _versionChecking;
    ResDownload? _download;

    /// <summary>Requires a connection to the lobby server.</summary>
    /// <param name="callback">Called with state, total bytes and finished bytes.</param>
    public void ProcessResUpdate(Action<eResUpdateState, long, long> callback)
    {
        _resourceCallback = callback;
        if (HallConnector.Instance.Network.State == NetworkState.Disconnected)
            ResourceUpdate(eResUpdateState.Disconnect);
        else
            ReqResourceCheck();
    }

    internal void ReqResourceCheck()
    {
        // Set before sending, because RspResourceCheck drops whatever arrives while this is false.
        _versionChecking = true;
        UIScreenLock.Add(_checkLock, ResourceCheckTimeOut, true);
        ResourceUpdate(eResUpdateState.Checking);
        var request = new CSReqResourceVersionCheck { ApkVersion = AppUtil.GetAppVersion() };
        HallConnector.SendPreLoginMsg(new CSTcpMsg(CSMsgID.ReqResourceVersionCheck, request), RspResourceCheck);
        // An answer doesn't remove the timer. Without this line, a check answered at 3 seconds and
        // repeated at 8 would be ended by the old timer at 10, after only 2 seconds.
        Scheduler.Instance.RemoveTask(OnVersionCheckTimeOut);
        Scheduler.Instance.AddSingleTask(OnVersionCheckTimeOut, ResourceCheckTimeOut);
    }

    void OnVersionCheckTimeOut() => RspResourceCheck(null);

    /// <param name="msg">Null if there was no answer.</param>
    internal void RspResourceCheck(CSTcpMsg? msg)
    {
        if (!_versionChecking)
            return;
        _versionChecking = false;
        UIScreenLock.Remove(_checkLock);
        // No answer, an error code and a missing body all end as CheckTimeOut; only the message to
        // the player differs.
        if (msg?.Rsp is not { ErrCode: RESULT.Success, ResourceVersionCheck: { } answer })
        {
            ResourceUpdate(eResUpdateState.CheckTimeOut);
            TellRefusal(msg);
            return;
        }
        CdnConfig.ResCdns = [WithoutSlash(answer.Cdn), WithoutSlash(answer.SlaveCdn)];
        FileDownloadMgr.Instance.BaseSavePath = ResUtility.LocalizedDataPath;
        SvrResVer = answer.ResourceVersion;
        (OrskParam.AreaIdCR, OrskParam.AreaIdParlo) = (answer.AearIdCR, answer.AearIdParlo);

        // ReadResVer returns "0.0" for an outdated entry, so IsAppUpdate keeps a server version of
        // "0.0" from passing as a match.
        if (SvrResVer == ReadResVer() && !IsAppUpdate)
        {
            ResourceUpdate(eResUpdateState.Finish);
        }
        else if (DebugConfig.AppVersion != null)
        {
            // The server has no resources for a version number made up by a tester.
            WriteResVer(SvrResVer);
            ResourceUpdate(eResUpdateState.Finish);
        }
        else if (answer.Cdn == "" && answer.SlaveCdn == "")
        {
            UseOnlyPackage();
        }
        else
        {
            Download(Localization.GetText(answer.UpgradeContent));
        }
    }

    /// <summary>Another server's resources are installed, and this one has none to offer: it plays with those of the package.</summary>
    void UseOnlyPackage()
    {
        // Must come first, because ProcessResExtract does nothing while the version entry is
        // current. With the entry gone, it writes "1.0".
        DeleteResources();
        ProcessResExtract(_extractCallback);
        ResourceUpdate(eResUpdateState.Logout);
    }

    void Download(string message)
    {
        if (_download != null)
        {
            UIPopupDialog.Open1(Localization.GetText("Common_Prompt"), Localization.GetText("Login_62"),
                Localization.GetText("Common_Close"), _ => AppUtil.ForceExit());
            return;
        }
        if (HasDamage)
            UIPopupTips.ShowLocalized("Update_Damaged");
        HasDamage = false;
        // BundleRemap enables the installed files again after a successful merge.
        ResUtility.LocalizeDataReadEnable = false;
        _download =
            new ResDownload(SvrResVer, message, (total, done) => ResourceUpdate(eResUpdateState.Downloading, total, done), OnDownloaded);
        Scheduler.Instance.StartRoutine(_download.Run());
    }

    /// <param name="state"><see cref="eResUpdateState.Finish"/> if everything was downloaded and can be merged.</param>
    void OnDownloaded(eResUpdateState state)
    {
        // Cleared before the callback runs, so that a check started from there can download again.
        _download = null;
        if (state == eResUpdateState.Finish)
        {
            if (AudioManager.HasInstance)
                AudioManager.Instance.Clear();
            AutoDestroyManager.ClearAll();
            SceneObjectPoolMgr.ClearAll();
            // A failed merge leaves the version entry unchanged, so the next check can still see
            // the difference.
            if (!MoveTempResAndMap(bCombine: true))
                state = eResUpdateState.CheckTimeOut;
        }
        ResourceUpdate(state);
    }

    static void TellRefusal(CSTcpMsg? msg)
    {
        if (msg == null)
            UIPopupTips.Show(Localization.GetText("Common_TimeOut"));
        else if (msg.Rsp.ErrMsg != "")
            UIPopupTips.Show(msg.Rsp.ErrMsg, 2);
    }

    /// <summary>
    /// Removes one slash at most: "cdn/" becomes "cdn", and an empty address stays empty.
    /// </summary>
    static string WithoutSlash(string address) => address.EndsWith('/') ? address[..^1] : address;
}
