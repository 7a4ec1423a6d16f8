namespace Mirevo.Client.Social;

/// <summary>What everybody in the lobby can read, and the same for those who play players' maps.</summary>
public partial class ChatMgr
{
    /// <param name="channel">For all, or for players' maps.</param>
    /// <param name="source">Words, or a line-up as text.</param>
    /// <param name="ended">Gets whether the server has taken it.</param>
    public void ReqSendWorldChat(SendChatData line, WORDCHAT channel = WORDCHAT.TypeCommon, CHATSOURCETYPE source = CHATSOURCETYPE.Player,
        Action<bool>? ended = null)
    {
        if (!MaySpeakToAll())
        {
            ended?.Invoke(false);
            return;
        }
        ChatConnector.Instance.Login(); // what others answer comes over its link
        SetInterval(EChatType.WORLD_CHAT, WaitAfterFailure);
        Hall.Ask(new CSReqWorldChat { Content = line.Content, Emotion = line.ExpressionId, WorldChatType = channel, SourceType = source },
            ended: answer => ended?.Invoke(RspSendWorldChat(answer)), quiet: true);
    }

    /// <summary>Shows a line-up to everybody.</summary>
    /// <param name="lineup">With the fields of a <see cref="SharedLineup"/>, and others for those who know more.</param>
    /// <param name="ended">Gets whether the server has taken it.</param>
    public void OnRecommendClick(object? lineup, Action<bool>? ended = null)
    {
        if (lineup != null)
            ReqSendWorldChat(new(RecordJson.Write(lineup)), source: CHATSOURCETYPE.RecommendShare, ended: ended);
    }

    bool RspSendWorldChat(CSTcpMsg? answer)
    {
        var told = answer?.Rsp.WorldChat;
        SetInterval(EChatType.WORLD_CHAT, answer == null ? WaitAfterSilence : (told?.NextSendTime ?? 0) - Util.GetSvrUtcTime());
        switch (answer?.Rsp.ErrCode)
        {
            case RESULT.DirtyWord:
                AddChatMsgData(Localization.GetText("Chat_Replace"));
                return true; // the others see as much
            case RESULT.WorldChatSilence:
                UIPopupTips.Show(Localization.GetText(told?.Reason is { Length: > 0 } reason ? reason : "Chat_BanPrompt",
                    Util.GetTimeRemain2(Math.Max(0, (told?.SilenceTime ?? 0) - Util.GetSvrUtcTime()))));
                return false;
            default:
                return CheckAnswer(EChatType.WORLD_CHAT, answer);
        }
    }

    [CsTcpMsgCallback(CSMsgID.NtfWorldChat)]
    void NtfWorldChat(CSTcpMsg msg) => AddWorldChatMsgData(msg.Ntf.WorldChat?.WorldChat);

    void AddWorldChatMsgData(CSDTWorldChat? line)
    {
        if (line == null || !IsHeard(line.BaseInfo?.Id))
            return;
        if (line.WorldChatType == WORDCHAT.TypeSteam)
        {
            var message = Keep(EChatType.WORKSHOP_CHAT, ChatMsgData.Creat(line));
            CheckChatLimitByType(EChatType.WORKSHOP_CHAT);
            WorkshopChatMsgDlg.Invoke(message);
        }
        else if (line.WorldChatType == WORDCHAT.TypeCommon)
            TellWorld(Keep(EChatType.WORLD_CHAT, ChatMsgData.Creat(line)));
    }

    /// <summary>A line of the player that nobody else gets.</summary>
    void AddChatMsgData(string text) => TellWorld(Keep(EChatType.WORLD_CHAT,
        ChatMsgData.Notice(text) with { UserId = SelfPlayerInfo.UserId, Type = MsgType.Common }));

    void TellWorld(ChatMsgData message)
    {
        CheckChatLimitByType(EChatType.WORLD_CHAT);
        AddLastChatData(message, CHATTYPE.World);
        WorldChatMsgDlg.Invoke(message);
    }

    /// <summary>The latest lines come after each login, and the match's when the player returns to it.</summary>
    [CsTcpMsgCallback(CSMsgID.NtfHistoyChatMsg)]
    internal void NtfHistoyChatMsg(CSTcpMsg msg)
    {
        if (msg.Ntf.HistroyChatMsg is not { } history)
            return;
        foreach (var line in history.World)
            if (!IsKnown(line.WorldChatType == WORDCHAT.TypeSteam ? EChatType.WORKSHOP_CHAT : EChatType.WORLD_CHAT, line))
                AddWorldChatMsgData(line);
        foreach (var invite in history.Invite)
            if (invite.WorldInvite is { } line && !IsKnown(EChatType.INVITE_CHAT, line))
                AddInviteMsgData(invite);
        if (history.PvpChat.Count > 0)
            RepeatInMatch(history.PvpChat);
    }

    /// <summary>After a lost connection most of it has been read.</summary>
    bool IsKnown(EChatType channel, CSDTWorldChat line) =>
        ListOf(channel).Exists(message => message.SendTime == line.Timestamp && message.UserId == line.BaseInfo?.Id);
}
