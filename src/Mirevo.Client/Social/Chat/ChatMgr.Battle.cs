namespace Mirevo.Client.Social;

/// <summary>What is said during a match: to all, or to the own side.</summary>
public partial class ChatMgr
{
    /// <summary>Stands for who isn't a player of the match, as number and as side.</summary>
    public const uint NoPlayer = 2000;

    /// <summary>Somebody has said something.</summary>
    public readonly Signal<ChatMsgData> BattleChatMsgDlg = new(), BattleCampChatMsgDlg = new();

    /// <summary>A line flies over the table: from a player, from an onlooker, or a private one.</summary>
    public readonly Signal<ChatMsgData> FlyingDlg = new(), FlyingOfOnlookersDlg = new(), FlyingToPlayerDlg = new();

    /// <summary>Repeats what was said before the player came. The match calls it when its players are known.</summary>
    public Action? ChatHistoryEvent;

    static uint SelfCampId => BattleLogicHelper.HostPlayer?.CampId ?? NoPlayer;

    /// <param name="ended">Gets whether the server has taken it.</param>
    public void ReqPvpChat(SendChatData line, Action<bool>? ended = null) => SayInBattle(CHATTYPE.Battle, line, ended);

    /// <summary>To all, in a match that can be paused.</summary>
    /// <inheritdoc cref="ReqPvpChat"/>
    public void ReqObCompetoptrChat(SendChatData line, Action<bool>? ended = null) => SayInBattle(CHATTYPE.BattleCompetotpr, line, ended);

    /// <inheritdoc cref="ReqPvpChat"/>
    public void ReqPvPCampChat(SendChatData line, Action<bool>? ended = null) => SayInBattle(CHATTYPE.Camp, line, ended);

    /// <summary>Shows the player what a member of the own side does.</summary>
    public void TellCamp(ChessPlayerBridge player, params BattleChatCampInfo[] parts)
    {
        if (player.CampId == SelfCampId)
            AddBattleMsgData(new CSNtfPvpChat { ChatType = CHATTYPE.Camp, Id = player.Data.UserId, Index = player.ID,
                Content = CampLine.Write(parts) });
    }

    void SayInBattle(CHATTYPE channel, SendChatData line, Action<bool>? ended) => BattleConnector.SendMsg(
        new CSTcpMsg(CSMsgID.ReqPvpChat, new CSReqPvpChat { ChatType = channel, Content = line.Content, Emotion = line.ExpressionId,
            QuickChat = line.ShortcutIndex,
            PvpId = channel is CHATTYPE.Battle
                or CHATTYPE.Watcher && BattleLogicHelper.CreateInfo is { IsWatch: true, BattleId: var watched } ? watched : 0 }),
        answer => ended?.Invoke(RspPvpChat(answer)), canRepeat: true);

    /// <param name="answer">Null if none came.</param>
    bool RspPvpChat(CSTcpMsg? answer)
    {
        if (answer?.Rsp is { ErrCode: RESULT.Success, PvpChat: { } accepted })
            _intervalDict[PageOf(accepted.ChatType)] = accepted.NextSendTime;
        else
            foreach (var page in (ReadOnlySpan<EChatType>)[EChatType.BATTLE_CHAT, EChatType.CAMP_CHAT, EChatType.WATCH_CHAT])
                SetInterval(page, WaitAfterFailure);
        return CheckAnswer(EChatType.BATTLE_CHAT, answer);
    }

    static EChatType PageOf(CHATTYPE channel) => channel switch
    {
        CHATTYPE.Camp => EChatType.CAMP_CHAT,
        CHATTYPE.Watcher or CHATTYPE.BattleObserver => EChatType.WATCH_CHAT,
        _ => EChatType.BATTLE_CHAT,
    };

    [CsTcpMsgCallback(CSMsgID.NtfPvpChat)]
    internal void OnNtfPvpChat(CSTcpMsg msg)
    {
        if (msg.Ntf.PvpChat is not { } line)
            return;
        if (ChatHistoryEvent is null)
            AddHeard(line, isHistory: false);
        else
            ChatHistoryEvent += () => AddHeard(line, isHistory: true); // the match is still being built
    }

    void RepeatInMatch(IReadOnlyList<CSNtfPvpChat> lines)
    {
        var match = BattleConnector.Instance.LoginParam?.BattleId;
        ChatHistoryEvent = () =>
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
        AddBattleMsgData(line, isHistory);
    }

    internal void AddBattleMsgData(CSNtfPvpChat line, bool isHistory = false)
    {
        if (!IsHeard(line.Id) || CommonHelper.CheckPlayerInBlockList(line.Id))
            return;
        var speaker = BattleLogicHelper.GetPlayer(line.Index);
        var page = line.IsWatcher ? EChatType.WATCH_CHAT : PageOf(line.ChatType);
        if (page == EChatType.CAMP_CHAT && (speaker?.CampId ?? NoPlayer) != SelfCampId)
            return;
        var message = Spoken(line, speaker);
        if (page == EChatType.WATCH_CHAT)
        {
            AddWatchMsgData(message, isHistory);
            return;
        }
        message = Keep(page, message);
        var isCamp = page == EChatType.CAMP_CHAT;
        if (isCamp && !SelfPlayerInfo.IsSelf(line.Id))
            SetRedPointState(EChatType.CAMP_CHAT, true);
        if (!isHistory && !CampLine.Is(message.Msg))
            FlyingDlg.Invoke(message);
        (isCamp ? BattleCampChatMsgDlg : BattleChatMsgDlg).Invoke(message);
    }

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
            PlayerIndex = speaker?.ID ?? NoPlayer,
            Msg = line.Content,
            ExpressionId = line.Emotion,
            Type = line.Emotion == 0 ? MsgType.Common : MsgType.Expression,
            SendTime = line.Timestamp,
            time = (long)Time.Real,
        };

        uint ShownBy(ITEMTYPE kind) => speaker?.GetShowItem(kind) ?? line.ShowItems.GetValueOrDefault((uint)kind);
    }

    void ClearBattle()
    {
        ListOf(EChatType.BATTLE_CHAT).Clear();
        ListOf(EChatType.CAMP_CHAT).Clear();
        _watchChatMsgDict.Clear();
        _intervalDict.Clear();
        _flyingSoon.Clear();
        SetRedPointState(EChatType.CAMP_CHAT, false);
        OnClearChatDlg.Invoke();
    }
}
