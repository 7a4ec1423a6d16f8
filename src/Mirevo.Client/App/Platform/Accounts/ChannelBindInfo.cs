namespace Mirevo.Client.App;

/// <summary>The login channels linked to the account. Each of them logs in the same player.</summary>
public class ChannelBindInfo
{
    /// <summary>Locks the screen while a channel is being linked.</summary>
    public const string BindLockKey = "AccountBindKey";

    const float LongestBinding = 20;

    /// <summary>The maker's own login has several channel numbers.</summary>
    static readonly CHANELTYPE[] _ownLogins = [CHANELTYPE.SvIos, CHANELTYPE.StrovoIos, CHANELTYPE.StrovoAndroid];

    /// <summary>Channels linked to the current account.</summary>
    public readonly List<CHANELTYPE> BindChannels = [];

    public readonly Signal BindChannelChangeCallback = new();

    Ends _ends;

    public void Initialize()
    {
        _ends.Add(HallConnector.Instance.Network.RegisterMsgCallback(this));
        _ends.Add(SelfPlayerInfo.AccountChangeCallback.Begin(BindChannels.Clear));
        _ends.Add(PlatformBridge.Instance.BindCallBack.Begin(OnSDKBind));
    }

    public void Uninitalize() => _ends.Run();

    public bool CheckBinded(CHANELTYPE channelType) => BindChannels.Contains(channelType);

    /// <summary>Like <see cref="CheckBinded"/>, but treats all numbers of the maker's own login as one.</summary>
    public bool IsBound(CHANELTYPE channelType) =>
        CheckBinded(channelType) || (channelType == CHANELTYPE.Sv && _ownLogins.Any(CheckBinded));

    public void BindAccount(CHANELTYPE channelType)
    {
        if (IsBound(channelType))
        {
            UIPopupTips.ShowLocalized("Bind_Already");
            return;
        }
        UIScreenLock.Add(BindLockKey, LongestBinding, true);
        PlatformBridge.Instance.Login((int)channelType, isBinding: true);
    }

    void OnSDKBind(eSDKLoginResult result, string? paramStr)
    {
        if (result == eSDKLoginResult.Success)
        {
            ReqBindAccount(paramStr);
            return;
        }
        UIScreenLock.Remove(BindLockKey);
        if (result == eSDKLoginResult.Failed)
            UIPopupTips.Show(Localization.GetText("Bind_Failed") + paramStr);
        else if (result == eSDKLoginResult.Cancel)
            UIPopupTips.ShowLocalized("Bind_Cancel");
    }

    void ReqBindAccount(string? paramStr)
    {
        var login = PlatformBridge.ParaseAuthParam(paramStr);
        var channel = (CHANELTYPE)PlatformBridge.GetChannelIdFromAuthDict(login);
        if (channel == CHANELTYPE.Guest)
            return; // the lock ends by itself
        var request = new CSReqBindAccount { ChannelType = channel };
        request.AuthSDKCode.Add(login);
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqBindAccount, request), msg => RspBindAccount(channel, msg));
    }

    void RspBindAccount(CHANELTYPE channel, CSTcpMsg? msg)
    {
        UIScreenLock.Remove(BindLockKey);
        switch (msg?.Rsp.ErrCode)
        {
            case null:
                UIPopupTips.ShowLocalized("NetworkMsgTimeOut");
                break;
            case RESULT.Success when msg.Rsp.BindAccount != null:
                BindChannels.Add(channel);
                UIPopupTips.ShowLocalized("Bind_Sucess");
                BindChannelChangeCallback.Invoke();
                break;
            case RESULT.BindAccountUsed:
                UIPopupTips.Show(Localization.GetText("Bind_Account_Used")
                    + (channel == CHANELTYPE.Facebook ? Localization.GetText("Bind_Already_Facebook") : ""));
                break;
            default:
                UIPopupTips.ShowLocalized("Bind_Failed");
                break;
        }
    }

    [CsTcpMsgCallback(CSMsgID.NtfBindAccounts)]
    void NtfBindAccount(CSNtfBindAccounts bound)
    {
        BindChannels.Clear();
        BindChannels.AddRange(bound.Channels);
        if (CheckBinded(CHANELTYPE.Strovo))
            BindChannels.AddRange([CHANELTYPE.StrovoAndroid, CHANELTYPE.StrovoIos]);
        BindChannelChangeCallback.Invoke();
    }
}
