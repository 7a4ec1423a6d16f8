namespace Mirevo.Client.Social;

/// <summary>What others ask and tell the chat. Matches and the lobby add members of their own.</summary>
public partial class ChatMgr
{
    const long Day = 86400;

    /// <summary>The oldest messages of a channel are gone: which channel, and how many.</summary>
    public Signal<EChatType, int> ChatMsgDelDlg => Lines.Dropped;

    /// <summary>The latest messages have changed.</summary>
    public Signal OnNewLastChatDataDlg => Latest.Changed;

    /// <summary>A channel has become read or unread.</summary>
    public Signal<EChatType> RefreshRedPoint => Unread.Changed;

    /// <inheritdoc cref="Talkers.Changed"/>
    public Signal ChatStateDlg => _private.Talkers.Changed;

    /// <summary>A message shows its translation now, or its own words again. Names the message.</summary>
    public Signal<int> OnTranslateStateRefresh => Translations.Changed;

    /// <inheritdoc cref="MarqueeQueue.Ended"/>
    public Signal MarqueesEndedDlg => Marquees.Ended;

    /// <inheritdoc cref="TranslateQueue.IsValidTranslate"/>
    public static bool IsValidTranslate => TranslateQueue.IsValidTranslate;

    /// <inheritdoc cref="ChatRules.Level"/>
    public uint WorldChatLimit => Rules.Level;

    /// <summary>Last channels opened in the lobby and in a match.</summary>
    public EChatType LastViewHallChatType { get; set; } = EChatType.ALL;

    /// <inheritdoc cref="LastViewHallChatType"/>
    public EChatType LastViewBattleChatType { get; set; } = EChatType.ALL;

    /// <inheritdoc cref="MarqueeQueue.IsOn"/>
    public bool IsShowMarquee { get => Marquees.IsOn; set => Marquees.IsOn = value; }

    /// <inheritdoc cref="MarqueeQueue.IsRunning"/>
    public bool IsMarqueeShowing { get => Marquees.IsRunning; set => Marquees.IsRunning = value; }

    public int WorldChatCnt => Lines.Of(EChatType.WORLD_CHAT).Count;

    /// <inheritdoc cref="PrivateChat.LatestTalker"/>
    public string LatestTalker => _private.LatestTalker;

    /// <param name="id">The other side of a private talk.</param>
    /// <param name="camp">The side that onlookers talk about, or <see cref="PublicCamp"/>.</param>
    /// <returns>Everything said in a channel, oldest first. Grows with it.</returns>
    public List<ChatMsgData> GetChatMsgDatas(EChatType channel, string id = "", int camp = PublicCamp) =>
        channel == EChatType.PERSONAL_CHAT ? _private.With(id) : Lines.Of(channel, camp);

    /// <returns>A message without a number if there is none.</returns>
    public ChatMsgData GetWorldChatByIdx(int idx) =>
        Lines.Of(EChatType.WORLD_CHAT) is var lines && idx >= 0 && idx < lines.Count ? lines[idx] : new() { MsgId = -1 };

    /// <summary>The time above a message, from the server's clock.</summary>
    public static string GetHistoyTimeCountent(long sentTime) =>
        Util.GetTimeDateFormat(sentTime, Util.GetSvrUtcTime() - sentTime <= Day ? "HH:mm" : "MM/dd HH:mm");

    /// <summary>Newest first.</summary>
    public List<LastChatData> GetLastChatDatas() => Latest.All;

    public void RemoveMatchDatas(Predicate<LastChatData> isGone) => Latest.Remove(isGone);

    /// <summary>Whether there are unread messages.</summary>
    public bool CheckIsShowRedPoint() => Unread.Any;

    public bool GetRedPointState(EChatType channel) => Unread[channel];

    public void SetRedPointState(EChatType channel, bool isUnread) => Unread[channel] = isUnread;

    /// <summary>Seconds until the player may speak again.</summary>
    public int GetChatRefreshTime(EChatType channel) => Pauses.Left(channel);

    /// <inheritdoc cref="ChatPauses.For"/>
    public void SetInterval(EChatType channel, long cdTime) => Pauses.For(channel, cdTime);

    /// <inheritdoc cref="ChatPauses.Until"/>
    public void SetSelfGuildChatInterval(long nextSendTime) => Pauses.Until(EChatType.GUILD_CHAT, nextSendTime);

    /// <inheritdoc cref="ChatRules.HasCredit"/>
    public bool GetCreditScoreLimit(EChatType channel) => ChatRules.HasCredit(channel);

    /// <param name="channel">For all, or for players' maps.</param>
    /// <param name="source">Words, or a line-up as text.</param>
    /// <param name="ended">Gets whether the server has taken it.</param>
    public void ReqSendWorldChat(SendChatData line, WORDCHAT channel = WORDCHAT.TypeCommon, CHATSOURCETYPE source = CHATSOURCETYPE.Player,
        Action<bool>? ended = null) => _world.Say(line, channel, source, ended);

    /// <param name="ended">Gets whether the server has taken it.</param>
    public void ReqSendTeamChat(SendChatData line, Action<bool>? ended = null) => Team.Say(line, ended);

    /// <inheritdoc cref="ReqSendTeamChat"/>
    public void ReqSendGuildChat(SendChatData line, Action<bool>? ended = null) => _guild.Say(line, ended);

    /// <inheritdoc cref="ReqSendTeamChat"/>
    public void ReqSendChat(SendChatData line, PriChatType type = PriChatType.NormalMsg, CHATSOURCETYPE source = CHATSOURCETYPE.Player,
        Action<bool>? ended = null) => _private.Say(line, type, source, ended);

    /// <summary>Shows a line-up to everybody.</summary>
    /// <param name="lineup">With the fields of a <see cref="SharedLineup"/>, and others for those who know more.</param>
    /// <param name="ended">Gets whether the server has taken it.</param>
    public void OnRecommendClick(object? lineup, Action<bool>? ended = null)
    {
        if (lineup != null)
            ReqSendWorldChat(new(RecordJson.Write(lineup)), source: CHATSOURCETYPE.RecommendShare, ended: ended);
    }

    /// <summary>Shows a line-up to one player.</summary>
    /// <inheritdoc cref="OnRecommendClick"/>
    public void OnPrivateChatClick(string receiver, object? lineup)
    {
        if (lineup != null)
            ReqSendChat(new(RecordJson.Write(lineup), ReceiverId: receiver), source: CHATSOURCETYPE.RecommendShare);
    }

    /// <summary>Blocks or allows private messages from players who aren't mutual followers.</summary>
    public void ReqIsShieldPrivate(bool isShield) =>
        Hall.Ask(new CSReqShieldChat { Opening = isShield }, () => GameSettings.Instance.ShieldPrivate = isShield);

    /// <summary>A line that the guild's members read.</summary>
    public void AddGuildChatMsg(GuildChatInfo line) => _guild.Hear(line);

    /// <inheritdoc cref="GuildChat.Clear"/>
    public void ClearGuildChatMsg() => _guild.Clear();

    /// <inheritdoc cref="TeamChat.Begin"/>
    public void BeginTeamChat(uint teamId) => Team.Begin(teamId);

    /// <inheritdoc cref="Talkers.Open"/>
    public ChatState? GetPrivateCurrentTalker() => _private.Talkers.Open;

    /// <inheritdoc cref="Talkers.TalkTo"/>
    public void SetPrivateTo(string userId) => _private.Talkers.TalkTo(userId);

    public void ClearCurPrivateTalker() => _private.Talkers.Open?.IsTalking = false;

    /// <inheritdoc cref="Talkers.Sorted"/>
    public List<ChatState> GetPrivateTalkerList() => _private.Talkers.Sorted();

    /// <inheritdoc cref="PrivateChat.Forget"/>
    public void DelTalker(string userId) => _private.Forget(userId);

    /// <summary>Asks for the words of a message in the player's language.</summary>
    public void TranslatorText(int id, string content) => Translations.Ask(id, content);

    public ChatMsgTranslateState GetMsgStateAndTranslator(int id, out string? translated) => Translations.StateOf(id, out translated);
}
