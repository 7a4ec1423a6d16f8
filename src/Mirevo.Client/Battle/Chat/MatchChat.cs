namespace Mirevo.Client.Battle;

/// <summary>What is said during a match: to all, to the own side, and by onlookers.</summary>
sealed class MatchChat : Singleton<MatchChat>, IPlayerData
{
    /// <summary>Private messages that fly over the match as soon as their senders are known.</summary>
    readonly Dictionary<string, ChatMsgData> _flyingSoon = [];

    /// <summary>Somebody has said something.</summary>
    public readonly Signal<ChatMsgData> SaidToAll = new(), SaidToCamp = new();

    /// <summary>An onlooker has said something, and about which side.</summary>
    public readonly Signal<ChatMsgData, int> SaidByOnlooker = new();

    /// <summary>A line flies over the table: from a player, from an onlooker, or a private one.</summary>
    public readonly Signal<ChatMsgData> Flying = new(), FlyingOfOnlookers = new(), FlyingToPlayer = new();

    /// <summary>Repeats what was said before the player came. The match calls it when its players are known.</summary>
    public Action? History { get; set; }

    static ChatMgr Chat => ChatMgr.Instance;

    static uint OwnCamp => BattleLogicHelper.HostPlayer?.CampId ?? ChatMgr.NoPlayer;

    public override void Initialize()
    {
        foreach (var link in ChatMgr.Links)
            Hear(link);
        When(Chat.PrivateChatMsgDlg, message =>
        {
            if (OnlineState.InMatch && !SelfPlayerInfo.IsSelf(message.UserId))
                _flyingSoon[message.UserId] = message;
        });
        Repeat(ShowPrivate);
    }

    /// <param name="ended">Gets whether the server has taken it.</param>
    public void Say(CHATTYPE channel, SendChatData line, Action<bool>? ended) => BattleConnector.SendMsg(
        new CSTcpMsg(CSMsgID.ReqPvpChat, new CSReqPvpChat { ChatType = channel, Content = line.Content, Emotion = line.ExpressionId,
            QuickChat = line.ShortcutIndex,
            PvpId = channel is CHATTYPE.Battle
                or CHATTYPE.Watcher && BattleLogicHelper.CreateInfo is { IsWatch: true, BattleId: var watched } ? watched : 0 }),
        answer => ended?.Invoke(IsTaken(answer)), canRepeat: true);

    /// <summary>Shows the player what a member of the own side does.</summary>
    public void TellCamp(ChessPlayerBridge player, BattleChatCampInfo[] parts)
    {
        if (player.CampId == OwnCamp)
            Add(new CSNtfPvpChat
            {
                ChatType = CHATTYPE.Camp, Id = player.Data.UserId, Index = player.ID, Content = CampLine.Write(parts),
                Timestamp = Util.GetSvrUtcTime(),
            });
    }

    public void Add(CSNtfPvpChat line, bool isHistory = false)
    {
        if (!ChatRules.IsHeard(line.Id) || CommonHelper.CheckPlayerInBlockList(line.Id))
            return;
        var speaker = BattleLogicHelper.GetPlayer(line.Index);
        var page = line.IsWatcher && ChatMgr.GetBattleCanShowWatchDanmaku() ? EChatType.WATCH_CHAT : PageOf(line.ChatType);
        if (page == EChatType.CAMP_CHAT && (speaker?.CampId ?? ChatMgr.NoPlayer) != OwnCamp)
            return;
        var message = Spoken(line, speaker);
        if (page == EChatType.WATCH_CHAT)
        {
            AddOnlooker(message, isHistory);
            return;
        }
        message = Chat.Lines.Keep(page, message);
        var isCamp = page == EChatType.CAMP_CHAT;
        if (isCamp && !SelfPlayerInfo.IsSelf(line.Id))
            Chat.Unread[EChatType.CAMP_CHAT] = true;
        if (!isHistory && !CampLine.Is(message.Msg))
            Flying.Invoke(message);
        (isCamp ? SaidToCamp : SaidToAll).Invoke(message);
    }

    [CsTcpMsgCallback(CSMsgID.NtfPvpChat)]
    internal void OnNtfPvpChat(CSNtfPvpChat line)
    {
        if (History is null)
            AddHeard(line, isHistory: false);
        else
            History += () => AddHeard(line, isHistory: true); // the match is still being built
    }

    /// <summary>Comes when the player returns to a match.</summary>
    [CsTcpMsgCallback(CSMsgID.NtfHistoyChatMsg)]
    internal void NtfHistoyChatMsg(CSNtfHistoryChatMsg news)
    {
        if (news.PvpChat is not { Count: > 0 } lines)
            return;
        var match = BattleConnector.Instance.LoginParam?.BattleId;
        History = () =>
        {
            if (BattleLogicHelper.CreateInfo?.BattleId != match)
                return; // it was never entered
            foreach (var line in lines)
                AddHeard(line, isHistory: true);
        };
    }

    /// <summary>Nobody else can write a <see cref="CampLine"/>, and claim with it what others have done.</summary>
    void AddHeard(CSNtfPvpChat line, bool isHistory)
    {
        line.Content = Util.RemoveRichTextChar(line.Content);
        Add(line, isHistory);
    }

    void AddOnlooker(ChatMsgData message, bool isHistory)
    {
        var said = WatchInfo.Read(message.Msg);
        message.Msg = Util.RemoveRichTextChar(said.IsSystem ? Localization.GetText(said.Content, message.UserName) : said.Content);
        if (said.IsSystem)
            message.Type = MsgType.System;
        message = Chat.Lines.Keep(EChatType.WATCH_CHAT, message, said.Camp);
        SaidByOnlooker.Invoke(message, said.Camp);
        if (!isHistory)
            FlyingOfOnlookers.Invoke(message);
    }

    void ShowPrivate()
    {
        if (_flyingSoon.Count == 0)
            return;
        if (!OnlineState.InMatch)
            _flyingSoon.Clear();
        foreach (var (id, message) in _flyingSoon)
            if (PlayerInfoManager.Instance.GetPlayerInfo(id) is { UserName.Length: > 0 })
            {
                _flyingSoon.Remove(id); // allowed while going through a dictionary
                FlyingToPlayer.Invoke(message.UpdatePlayerBaseInfo());
            }
    }

    /// <param name="answer">Null if none came.</param>
    static bool IsTaken(CSTcpMsg? answer)
    {
        if (answer?.Rsp is { ErrCode: RESULT.Success, PvpChat: { } accepted })
            Chat.Pauses.Until(PageOf(accepted.ChatType), accepted.NextSendTime);
        else
            foreach (var page in (ReadOnlySpan<EChatType>)[EChatType.BATTLE_CHAT, EChatType.CAMP_CHAT, EChatType.WATCH_CHAT])
                Chat.Pauses.For(page, ChatPauses.AfterFailure);
        return Chat.Rules.IsTaken(EChatType.BATTLE_CHAT, answer);
    }

    static EChatType PageOf(CHATTYPE channel) => channel switch
    {
        CHATTYPE.Camp => EChatType.CAMP_CHAT,
        CHATTYPE.Watcher or CHATTYPE.BattleObserver => EChatType.WATCH_CHAT,
        _ => EChatType.BATTLE_CHAT,
    };

    /// <summary>The match knows its players; onlookers bring along who they are.</summary>
    static ChatMsgData Spoken(CSNtfPvpChat line, ChessPlayerBridge? speaker)
    {
        return new()
        {
            UserId = line.Id,
            UserName = speaker?.Data.UserName ?? line.UserName,
            Level = speaker?.Data.Level ?? line.Level,
            Country = speaker?.Data.Country ?? line.Country,
            Province = speaker?.Data.Province ?? line.Province,
            HeadIconId = speaker?.Data.HeadIconId ?? line.HeadPic,
            HeadPicFrame = ShownBy(ITEMTYPE.HeadPicFrame),
            BubbleId = ShownBy(ITEMTYPE.ChatBubble),
            DanmakuId = ShownBy(ITEMTYPE.ChatDanmaku),
            GuildInfo = App.PlayerGuildInfo.Create(line.GuildName, line.GuildSign),
            DeviceType = speaker?.Data.DeviceType ?? line.Platform,
            PassportSpecialNameType = SelfPlayerInfo.PlayerInfo.SetBattlePassportSpecialNameType(line.PassportTypeIds, isSelf: false),
            channelType = line.ChatType,
            PlayerIndex = speaker?.ID ?? ChatMgr.NoPlayer,
            Msg = line.Content,
            ExpressionId = line.Emotion,
            Type = line.Emotion == 0 ? MsgType.Common : MsgType.Expression,
            SendTime = line.Timestamp,
            time = (long)Time.Real,
        };

        uint ShownBy(ITEMTYPE kind) => speaker?.GetShowItem(kind) ?? line.ShowItems.GetValueOrDefault((uint)kind);
    }
}
