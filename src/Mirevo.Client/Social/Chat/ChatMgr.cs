namespace Mirevo.Client.Social;

/// <summary>
/// Everything that is said, in the lobby and in matches. Comes in over three links: the lobby's, the match's and that of the chat server.
/// Each of its houses does one thing; others reach them through the members below.
/// </summary>
public partial class ChatMgr : Singleton<ChatMgr>, IPlayerData
{
    /// <summary>Stands for who isn't a player of the match, as number and as side.</summary>
    public const uint NoPlayer = 2000;

    /// <summary>What onlookers say about no side in particular.</summary>
    public const int PublicCamp = -1;

    public readonly Signal<ChatMsgData> WorldChatMsgDlg = new(), WorkshopChatMsgDlg = new(),
        InviteChatMsgDlg = new(), TeamChatMsgDlg = new(), GuildChatMsgDlg = new();

    /// <summary>Somebody has written to the player, or the player to somebody.</summary>
    public readonly Signal<ChatMsgData> PrivateChatMsgDlg = new();

    /// <summary>A channel has become empty.</summary>
    public readonly Signal OnClearChatDlg = new();

    internal readonly ChatLines Lines = new();
    internal readonly LatestLines Latest = new();
    internal readonly UnreadChannels Unread = new();
    internal readonly ChatPauses Pauses = new();
    internal readonly ChatRules Rules = new();
    internal readonly TranslateQueue Translations = new();
    internal readonly MarqueeQueue Marquees = new();
    internal readonly TeamChat Team;
    readonly WorldChat _world;
    readonly GuildChat _guild;
    readonly PrivateChat _private;
    string _preUsrId = "";

    /// <summary>Lines come over any of them.</summary>
    internal static TcpNetwork[] Links =>
        [HallConnector.Instance.Network, ChatConnector.Instance.Network, BattleConnector.Instance.Network];

    public ChatMgr()
    {
        Team = new(this);
        _world = new(this);
        _guild = new(this);
        _private = new(this);
    }

    public override void Initialize()
    {
        When(SelfPlayerInfo.OnReloadNtfDlg, limits => Rules.Level = limits.WorldChatLimit);
        When(BagDataMgr.Instance.CancelSettingDlg, ExpressionUse.Forget);
        Repeat(OnUpdate);
        foreach (var link in Links)
            foreach (var listener in (ReadOnlySpan<object>)[this, _world, Team, _private, Marquees])
                AtEnd(link.RegisterMsgCallback(listener));
    }

    void IPlayerData.Login(CSRspLogin reply)
    {
        CleraData();
        Rules.Level = reply.WorldChatLimit;
        Marquees.InitMarquees(reply.Marquee);
    }

    [Order(-4)]
    void IPlayerData.Logout() => Logout();

    public void Logout() => CleraData();

    /// <summary>The player leaves the lobby or a match.</summary>
    public void Leave()
    {
        IsShowMarquee = false;
        CleraData();
    }

    /// <summary>Forgets what was said in a match, and with another player all the rest.</summary>
    public void CleraData()
    {
        if (_preUsrId != SelfPlayerInfo.UserId)
        {
            _preUsrId = SelfPlayerInfo.UserId;
            Lines.ForgetTimes();
            Latest.All.Clear();
            Unread.Clear();
            Clear();
            Translations.Clear();
            _private.Read(_preUsrId);
        }
        Lines.Clear(EChatType.BATTLE_CHAT, EChatType.CAMP_CHAT, EChatType.WATCH_CHAT);
        Pauses.Clear();
        Unread[EChatType.CAMP_CHAT] = false;
        OnClearChatDlg.Invoke();
    }

    void Clear()
    {
        Lines.ClearAll();
        _private.Clear();
        OnClearChatDlg.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfClearChat)]
    void NtfClearChat(CSTcpMsg msg) => Clear();

    void OnUpdate()
    {
        Marquees.Update();
        Translations.Update();
    }
}
