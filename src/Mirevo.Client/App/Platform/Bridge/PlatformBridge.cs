namespace Mirevo.Client.App;

/// <summary>
/// Connects the client and its host: calls the host by name, and passes on its answers. A failed call throws unless the method
/// has a fallback.
/// </summary>
[AutoCreateSingleton]
public partial class PlatformBridge : ComponentSingleton<PlatformBridge>
{
    public const string LoginChannelIdKey = "login_channel_id";
    public const string LoginUserName = "user_name";
    public const string HallGateSvr = "gateserver";

    const float PlayInfoInterval = 900_000;
    const int UnreadInterval = 60;

    readonly List<HostMessage> _messages = [];
    double _lastUpdateFAQ;

    public override void Initialize()
    {
        Node.Name = nameof(PlatformBridge);
        Frame.On(FrameStep.Input, Deliver);
        AtEnd(() => Frame.Off(FrameStep.Input, Deliver));
        When(BackKey.Instance.Unused, GoBack);
        Init();
        RefreshUserId(SelfPlayerInfo.LastLoginUserId);
        if (!OrskParam.IsOrskChannel)
            ServiceChat.Init(AppUtil.GetBaseConfigValueByKey("aiHelpAppKey"), AppUtil.GetBaseConfigValueByKey("aiHelpDomain"),
                AppUtil.GetBaseConfigValueByKey("aiHelpAppId"), AppUtil.GetBaseConfigValueByKey("aiHelpAccelerate"));
    }

    /// <summary>Tells the host that the client is ready for its messages, which it has kept until now.</summary>
    public void Init() => HostApi.Do(HostCalls.doInit, Node.Name);

    /// <summary>
    /// Handles the host's messages in order. Those that arrive meanwhile wait for the next frame, so an answer never arrives
    /// during the call that asked for it.
    /// </summary>
    internal void Deliver()
    {
        while (HostApi.Host is { } host && host.TryTake(out var message))
            _messages.Add(message);
        foreach (var message in _messages)
            Run(message);
        _messages.Clear();
    }

    protected override void HookUpdate()
    {
        if (Util.OperateCD.IsOperate("__get_play_info_", PlayInfoInterval))
            GetPlayInfo();
        if (!OrskParam.IsOrskChannel)
            UpdateFAQMsg();
        DoLogout();
        _CheckAutoLogout();
        CheckNonageCanPlay();
    }

    protected override void HookPause(bool paused)
    {
        if (!OnlineState.IsInstanceActive)
            return;
        if (paused)
            PlayEnd();
        else
            PlayBegin();
    }

    void UpdateFAQMsg()
    {
        if (_lastUpdateFAQ != 0 && Time.Real - _lastUpdateFAQ < UnreadInterval)
            return;
        _lastUpdateFAQ = Time.Real;
        ServiceChat.FetchUnread(SelfPlayerInfo.UserId);
    }
}
