using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>The login at the host, which comes before the one at the lobby server.</summary>
public partial class PlatformBridge
{
    const string LastChannelKey = "LAST_LOGIN_CHANNEL_ID";
    const int NoChannel = -1;

    bool _authInfoUsed = true;
    bool _isBinding;
    int[]? _channel_types;

    /// <summary>Data of the last login, passed on to the server unchanged. Never log it.</summary>
    public Dictionary<string, string> AuthInfoDict { get; } = [];

    /// <summary>There is login data that hasn't been sent to the server yet.</summary>
    public bool HasAuthInfo => AuthInfoDict.Count > 0 && !_authInfoUsed;

    public readonly Signal<eSDKLoginResult, string?> LoginCallBack = new();

    /// <summary>Gets the results instead while a channel is being linked.</summary>
    public readonly Signal<eSDKLoginResult, string?> BindCallBack = new();

    public Action? LoginChannelUpdateCallBack { get; set; }

    /// <summary>Login data that arrived before anybody heard of <see cref="LoginCallBack"/>.</summary>
    public string LoginSuccessParamStr { get; set; } = "";

    /// <summary>The login screen is waiting for the player to choose a button.</summary>
    public bool IsWaitforSDKLogin { get; set; }

    /// <summary>The login channel of <see cref="AuthInfoDict"/>, as in <see cref="CHANELTYPE"/>.</summary>
    public int CurrentChannelId { get; set; }

    /// <summary>Chosen on the login screen; -1 for none.</summary>
    public int SelectChannelId { get; set; } = NoChannel;

    /// <summary>The next login starts without asking the player.</summary>
    public bool AccountAutoLogin { get; set; } = true;

    /// <summary>Channel of the last successful login, stored on the device; -1 for none.</summary>
    public int LastLoginChannelId
    {
        get => Prefs.GetInt(LastChannelKey, NoChannel);
        set
        {
            if (value == LastLoginChannelId)
                return;
            Prefs.SetInt(LastChannelKey, value);
            Prefs.Save();
        }
    }

    /// <param name="channelId">-1 for the last one.</param>
    public void Login(int channelId, bool isBinding)
    {
        _isBinding = isBinding;
        if (channelId == NoChannel)
            channelId = LastLoginChannelId;
        SetEvent(StatisticsEventNames.SdkLogin);
        if (!isBinding) // linking leaves the current login as it is: its data is needed to reconnect
        {
            ClearAuthCache();
            _authInfoUsed = false;
        }
        HostApi.Do(HostCalls.doLogin, channelId, isBinding);
    }

    public void ProcessSDKLoginParam(string text) => onLoginSuccess(text);

    /// <summary>The data was sent to the server. The next login needs new data.</summary>
    public void MarkAuthInfoUsed() => _authInfoUsed = true;

    /// <summary>Forgets the login, so that the next one asks the host again.</summary>
    public void ClearAuthCache()
    {
        AuthInfoDict.Clear();
        AccountAutoLogin = false;
        LastLoginChannelId = NoChannel;
        UILogin.userNickName = "";
        IsWaitforSDKLogin = false;
        SelfPlayerInfo.OwnParloOrCRInfo.ResetInfo();
    }

    public void UpdateAuthDict(Dictionary<string, string>? dic)
    {
        _authInfoUsed = false;
        _useInfoUploadMask = 0;
        AuthInfoDict.Clear();
        foreach (var (key, value) in dic ?? [])
            AuthInfoDict[key] = value;
        CurrentChannelId = GetChannelIdFromAuthDict(AuthInfoDict);
    }

    /// <returns>The host's first channel if the data doesn't name one.</returns>
    public static int GetChannelIdFromAuthDict(Dictionary<string, string> dic) =>
        int.TryParse(dic.GetValueOrDefault(LoginChannelIdKey), out var channel) ? channel : Instance.GetChannelType(0);

    /// <returns>The player's name on the login channel, or an empty text.</returns>
    public string GetFaceBookUsername() => AuthInfoDict.GetValueOrDefault(LoginUserName, "");

    /// <summary>Login channels of the host, the default one first.</summary>
    public int[] GetChannelTypes() => _channel_types ??= HostApi.Numbers(HostCalls.doGetSupportChannelTypes) ?? [];

    /// <summary>The nearest one for an index out of range; 0 without any.</summary>
    public int GetChannelType(int index) =>
        GetChannelTypes() is { Length: > 0 } types ? types[Math.Clamp(index, 0, types.Length - 1)] : 0;

    /// <summary>Reads the members of a JSON object as texts; empty for anything else.</summary>
    public static Dictionary<string, string> ParaseAuthParam(string? text)
    {
        try
        {
            return string.IsNullOrEmpty(text) || JsonNode.Parse(text) is not JsonObject values
                ? []
                : values.ToDictionary(value => value.Key, value => value.Value?.ToString() ?? "");
        }
        catch (Exception exception) when (exception is JsonException or ArgumentException)
        {
            Log.Warning("Ignored an answer of the host that is not a JSON object.");
            return [];
        }
    }

    /// <summary>On the publishing platform, the text is the user's nickname.</summary>
    void onInitSuccess(string result)
    {
        if (!OrskParam.IsOrskChannel)
            return;
        UILogin.userNickName = result;
        if (UILogin.HasInstance)
            UILogin.Instance.RefreshUserNickName();
    }

    void onInitFailed(string result) { }

    void onLoginSuccess(string text)
    {
        if (_isBinding)
        {
            BindCallBack.Invoke(eSDKLoginResult.Success, text);
            return;
        }
        SetEvent(StatisticsEventNames.SdkLoginSuccess);
        if (!LoginCallBack.IsHeard)
        {
            LoginSuccessParamStr = text;
            return;
        }
        if (NeedsRealNameHint())
            UIPopupDialog.Open1(Localization.GetText("Common_Prompt"), Localization.GetText("Real_Tips"), null, _ =>
            {
                SelfPlayerInfo.FirstLogin = false;
                LoginCallBack.Invoke(eSDKLoginResult.Success, text);
            });
        else
            LoginCallBack.Invoke(eSDKLoginResult.Success, text);
        LoginSuccessParamStr = "";
    }

    bool NeedsRealNameHint() => SelfPlayerInfo.FirstLogin && (CHANELTYPE)SelectChannelId is CHANELTYPE.Parlo or CHANELTYPE.Cr
        && OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_RealNameAuth);

    void onLoginFailed(string text) => Tell(eSDKLoginResult.Failed, text);

    void onLoginCancel() => Tell(eSDKLoginResult.Cancel, null);

    void Tell(eSDKLoginResult result, string? text) => (_isBinding ? BindCallBack : LoginCallBack).Invoke(result, text);

    void onLoginChannelUpdate(string text) => LoginChannelUpdateCallBack?.Invoke();

    void onQueryGameFriendsInfoDone(string text) { }
}
