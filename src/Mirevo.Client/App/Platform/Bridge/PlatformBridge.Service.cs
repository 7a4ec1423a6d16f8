namespace Mirevo.Client.App;

/// <summary>Customer service, advertisements and the phone number.</summary>
public partial class PlatformBridge
{
    /// <summary>Customer service is open from midnight to this hour, UTC.</summary>
    const int ServiceEnd = 12;

    bool _bHasFAQMsg;

    public bool HasFAQMsg => _bHasFAQMsg;

    public Action<AdEvent, string>? AdEventCallback { get; set; }

    /// <summary>Called with whether the phone number could be read, and the host's answer.</summary>
    public Action<bool, string>? phoneCallback { get; set; }

    /// <summary>Adds the player and login channel to the address of a help page.</summary>
    /// <param name="str">An address that already has a query.</param>
    public string GetKefuPath(string str)
    {
        if (str == "")
            return str;
        var zone = (CHANELTYPE)CurrentChannelId switch { CHANELTYPE.Parlo => "2", CHANELTYPE.Cr => "1", _ => "" };
        return $"{str}&qi={Mark(GetPlatformIsInstalled(2))}&wi={Mark(GetPlatformIsInstalled(1))}&platid=1&z={zone}"
            + $"&zn=&role={UrlEncode(SelfPlayerInfo.PlayerInfo.UserName)}&roleid={SelfPlayerInfo.UserId}";

        static int Mark(bool value) => value ? 1 : 0;
    }

    /// <summary>Opens a chat with customer service, or the list of common questions outside working hours.</summary>
    public void ShowFAQ()
    {
        _bHasFAQMsg = false;
        var id = SelfPlayerInfo.UserId is { Length: > 0 } user ? user : Prefs.GetText("__userId__", Utility.DeviceUniqueId);
        var name = SelfPlayerInfo.PlayerInfo.UserName is { Length: > 0 } known ? known : Prefs.GetText("__userName__", "未登录过的玩家");
        if (_IsCustomerServiceWorkingTime())
            ServiceChat.ShowConversation(name, id);
        else
            ServiceChat.ShowFAQ(name, id);
    }

    /// <summary>Sends a message of the feedback window.</summary>
    public void DoFeedBack(string type, string content) =>
        HostApi.Do(HostCalls.doFeedBack, SelfPlayerInfo.ServerId, SelfPlayerInfo.UserId, type, content);

    public bool HasContactsPermission() => Try(() => HostApi.Flag(HostCalls.hasContactsPermission), false);

    /// <summary>The answer comes through <see cref="phoneCallback"/>.</summary>
    public void GetPhoneNumber() => Try(() => HostApi.Do(HostCalls.getPhoneNumber));

    internal static bool _IsCustomerServiceWorkingTime()
    {
        var (server, device) = (Util.GetSvrUtcDate(), Util.Clock.GetUtcNow().UtcDateTime);
        return (server.Year <= LastSensibleYear && server > device ? server : device).Hour < ServiceEnd;
    }

    void OnAIHelpInitialized(string text) { }

    void OnAIHelpMessageArrived(string text) => _bHasFAQMsg = true;

    void onGetPhoneNumberSuccess(string json) => phoneCallback?.Invoke(true, json);

    void onGetPhoneNumberFail(string json) => phoneCallback?.Invoke(false, json);

    void onAdShowSuccess(string msg) => NotifyAdEvent(AdEvent.ShowSuccess, msg);

    void onAdShowFailed(string msg) => NotifyAdEvent(AdEvent.ShowFailed, msg);

    void onAdComplete(string msg) => NotifyAdEvent(AdEvent.ShowComplete, msg);

    void onAdClick(string msg) => NotifyAdEvent(AdEvent.Click, msg);

    void onAdClose(string msg) => NotifyAdEvent(AdEvent.Close, msg);

    void NotifyAdEvent(AdEvent evt, string msg) => AdEventCallback?.Invoke(evt, msg);
}
