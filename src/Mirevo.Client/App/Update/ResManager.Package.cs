namespace Mirevo.Client.App;

/// <summary>Asks the server whether the program is up to date.</summary>
public partial class ResManager
{
    VERSIONUPGRADETYPE _upgradeType;
    /// <summary>Shop or web page that offers the new version.</summary>
    string _upgradeUrl = "";
    string _upgradeApkMsg = "";

    bool IsUpgradeNeeded => _upgradeType == VERSIONUPGRADETYPE.Force;

    /// <summary>Requires a connection to the lobby server.</summary>
    /// <param name="callback">Called with state, total bytes, finished bytes and, if the server has moved, its new address.</param>
    public void ProcessApkUpdate(Action<eResUpdateState, ulong, ulong, object?> callback)
    {
        _apkCallback = callback;
        if (HallConnector.Instance.Network.State == NetworkState.Disconnected)
            ApkUpdate(eResUpdateState.Disconnect);
        else
            ReqVersionCheck();
    }

    /// <summary>Starts the external updater.</summary>
    public void QueryLeBianUpdate() => LBApplication.OpenUpdate();

    /// <summary>Asks again where players' maps and old matches are kept.</summary>
    public void RenewAddresses() => Hall.Ask<CSRspVersionCheck>(DescribeProgram(), TakeAddresses, quiet: true);

    void ReqVersionCheck()
    {
        ApkUpdate(eResUpdateState.Checking);
        HallConnector.SendPreLoginMsg(new CSTcpMsg(CSMsgID.ReqVersionCheck, DescribeProgram()), RspVersionCheck);
    }

    static CSReqVersionCheck DescribeProgram() => new()
    {
        PlatformType = (PLATFORMTYPE)Utility.CurDeviceType,
        ApkVersion = AppUtil.GetAppVersionFull(),
        ChannelId = PlatformBridge.Instance.GetChannelID(),
        GamelibVersion = MVClientExporterModule.ClientVertion(),
    };

    static void TakeAddresses(CSRspVersionCheck answer)
    {
        CdnConfig.ZoneCdns = answer.ZoneCdn == "" && answer.ZoneSlaveCdn == "" ? null : [answer.ZoneCdn, answer.ZoneSlaveCdn];
        (CommonPlatformManager.AppId, CommonPlatformManager.PlatAppSecret) = (answer.PlatAppId, answer.PlatAppSecret);
        CommonPlatformManager.PlatUrl = answer.PlatUrl is "" || answer.PlatUrl.EndsWith('/') ? answer.PlatUrl : answer.PlatUrl + "/";
    }

    /// <param name="msg">Null if there was no answer.</param>
    internal void RspVersionCheck(CSTcpMsg? msg)
    {
        var answer = msg?.Rsp.VersionCheck;
        if (answer != null)
            ServerLocalizationManager.Instance.UpdateMd5List(answer.LanMd5List);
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
            ApkUpdate(eResUpdateState.CheckTimeOut);
            if (msg != null)
                TellRefusal(msg);
        }
    }

    void TakeVersion(CSRspVersionCheck answer)
    {
        (_upgradeType, _upgradeUrl, _upgradeApkMsg) =
            (answer.UpgradeType, answer.UpgradeAddress, Localization.GetText(answer.UpgradeContent));
        TakeAddresses(answer);
        if (_upgradeType is VERSIONUPGRADETYPE.Force or VERSIONUPGRADETYPE.Optional)
        {
            _packages = new AppPackageSearch(answer.ApkCdnUrl, answer.NewApkVersion);
            Scheduler.Instance.StartRoutine(FindUpgrade());
            return;
        }
        Utility.SafeDeleteFile(LocalApkPath);
        Utility.SafeDeleteFile(RepackedApkPath);
        ApkUpdate(eResUpdateState.Finish);
    }

    /// <summary>Set once per run; later results don't change it.</summary>
    static void Remember(HallConnector.PackageCheckState state)
    {
        if (HallConnector.CheckingState == HallConnector.PackageCheckState.UnKnow)
            HallConnector.CheckingState = state;
    }
}
