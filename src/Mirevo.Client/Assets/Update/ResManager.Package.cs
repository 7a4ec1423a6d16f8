/*
 * Sends platform, program version and channel to the lobby server and turns the answer into states
 * reported through ApkUpdate. ProcessApkUpdate starts the request, RspVersionCheck sorts the
 * replies, and TakeVersion handles a successful one: it stores the settings that came with it,
 * then starts a package search or finishes.
 */
namespace Mirevo.Client.Assets;

/// <summary>Asks the server whether the program is new enough.</summary>
public partial class ResManager
{
    VERSIONUPGRADETYPE _upgradeType;
    /// <summary>A shop or a page that has the new program.</summary>
    string _upgradeUrl = "";
    string _upgradeApkMsg = "";

    /// <summary>
    /// True only for a forced upgrade; an optional one is searched for as well but doesn't count
    /// here.
    /// </summary>
    bool IsUpgradeNeeded => _upgradeType == VERSIONUPGRADETYPE.Force;

    /// <summary>Needs the link to the lobby server.</summary>
    /// <param name="callback">State, bytes in all, bytes done, and for another server its address.</param>
    public void ProcessApkUpdate(Action<eResUpdateState, ulong, ulong, object?> callback)
    {
        _apkCallback = callback;
        if (HallConnector.Instance.Network.State == NetworkState.Disconnected)
            ApkUpdate(eResUpdateState.Disconnect);
        else
            ReqVersionCheck();
    }

    /// <summary>Lets the outside updater of the program take over.</summary>
    public void QueryLeBianUpdate() => LBApplication.OpenUpdate();

    void ReqVersionCheck()
    {
        var request = new CSReqVersionCheck
        {
            PlatformType = (PLATFORMTYPE)Utility.CurDeviceType,
            ApkVersion = AppUtil.GetAppVersionFull(),
            ChannelId = PlatformBridge.Instance.GetChannelID(),
            GamelibVersion = MVClientExporterModule.ClientVertion(),
        };
        ApkUpdate(eResUpdateState.Checking);
        HallConnector.SendPreLoginMsg(new CSTcpMsg(CSMsgID.ReqVersionCheck, request), RspVersionCheck);
    }

    /// <param name="msg">Null when there was no answer.</param>
    internal void RspVersionCheck(CSTcpMsg? msg)
    {
        var answer = msg?.Rsp.VersionCheck;
        // Taken from any answer with version data, even one that refuses or redirects.
        if (answer != null)
            ServerLocalizationManager.Instance.UpdateMd5List(answer.LanMd5List);
        // This server names another one to ask: its address goes to the callback as the last
        // argument.
        if (msg?.Rsp.ErrCode == RESULT.VerifyGateAddr && answer != null)
        {
            Remember(HallConnector.PackageCheckState.Checking);
            ApkUpdate(eResUpdateState.NewAddress, other: answer.VerifyGateAddr);
            TellRefusal(msg);
        }
        else if (msg?.Rsp.ErrCode == RESULT.Success && answer != null)
        {
            Remember(HallConnector.PackageCheckState.UnChecking);
            TakeVersion(answer);
        }
        else
        {
            // Covers no answer, any other error code, and a success without version data. Only a
            // reply that did arrive has a refusal to tell.
            ApkUpdate(eResUpdateState.CheckTimeOut);
            if (msg != null)
                TellRefusal(msg);
        }
    }

    void TakeVersion(CSRspVersionCheck answer)
    {
        (_upgradeType, _upgradeUrl, _upgradeApkMsg) = (answer.UpgradeType, answer.UpgradeAddress, Localization.GetText(answer.UpgradeContent));
        (CommonPlatformManager.AppId, CommonPlatformManager.PlatAppSecret) = (answer.PlatAppId, answer.PlatAppSecret);
        // Ends in a slash unless empty: "host/a" becomes "host/a/".
        CommonPlatformManager.PlatUrl = answer.PlatUrl is "" || answer.PlatUrl.EndsWith('/') ? answer.PlatUrl : answer.PlatUrl + "/";
        // Null only when both are empty; otherwise the array has both entries, main one first,
        // even if one is empty.
        CdnConfig.ZoneCdns = answer.ZoneCdn == "" && answer.ZoneSlaveCdn == "" ? null : [answer.ZoneCdn, answer.ZoneSlaveCdn];
        if (_upgradeType is VERSIONUPGRADETYPE.Force or VERSIONUPGRADETYPE.Optional)
        {
            _packages = new AppPackageSearch(answer.ApkCdnUrl, answer.NewApkVersion);
            // The search goes on as a routine, so Finish is not reported here and package files
            // already on disk stay.
            Scheduler.Instance.StartRoutine(FindUpgrade());
            return;
        }
        // With no upgrade on offer, package files left on disk have no more use.
        Utility.SafeDeleteFile(LocalApkPath);
        Utility.SafeDeleteFile(RepackedApkPath);
        ApkUpdate(eResUpdateState.Finish);
    }

    /// <summary>Holds for the whole run.</summary>
    static void Remember(HallConnector.PackageCheckState state)
    {
        // Only the first answer sets the state: after a redirect has stored Checking, a later
        // success leaves it at Checking.
        if (HallConnector.CheckingState == HallConnector.PackageCheckState.UnKnow)
            HallConnector.CheckingState = state;
    }
}
