namespace Mirevo.Client.Social;

/// <summary>What everybody in the lobby can read: words, the same for those who play players' maps, and invitations.</summary>
sealed class WorldChat(ChatMgr chat)
{
    public void Say(SendChatData line, WORDCHAT channel, CHATSOURCETYPE source, Action<bool>? ended)
    {
        if (!chat.Rules.MaySpeakToAll())
        {
            ended?.Invoke(false);
            return;
        }
        ChatConnector.Instance.Login(); // what others answer comes over its link
        chat.Pauses.For(EChatType.WORLD_CHAT, ChatPauses.AfterFailure);
        Hall.Ask(new CSReqWorldChat { Content = line.Content, Emotion = line.ExpressionId, WorldChatType = channel, SourceType = source },
            ended: answer => ended?.Invoke(IsTaken(answer)), quiet: true);
    }

    bool IsTaken(CSTcpMsg? answer)
    {
        var told = answer?.Rsp.WorldChat;
        chat.Pauses.Until(EChatType.WORLD_CHAT, answer == null ? null : told?.NextSendTime ?? 0);
        switch (answer?.Rsp.ErrCode)
        {
            case RESULT.DirtyWord: // the others see as much
                Tell(ChatMsgData.Notice(Localization.GetText("Chat_Replace")) with { UserId = SelfPlayerInfo.UserId, Type = MsgType.Common });
                return true;
            case RESULT.WorldChatSilence:
                UIPopupTips.Show(Localization.GetText(told?.Reason is { Length: > 0 } reason ? reason : "Chat_BanPrompt",
                    Util.GetTimeRemain2(Math.Max(0, (told?.SilenceTime ?? 0) - Util.GetSvrUtcTime()))));
                return false;
            default:
                return chat.Rules.IsTaken(EChatType.WORLD_CHAT, answer);
        }
    }

    void Tell(ChatMsgData message)
    {
        message = chat.Lines.KeepNewest(EChatType.WORLD_CHAT, message);
        chat.Latest.Add(message, CHATTYPE.World);
        chat.WorldChatMsgDlg.Invoke(message);
    }

    void Hear(CSDTWorldChat? line)
    {
        if (!ChatRules.IsHeard(line?.BaseInfo?.Id))
            return;
        if (line!.WorldChatType == WORDCHAT.TypeSteam)
            chat.WorkshopChatMsgDlg.Invoke(chat.Lines.KeepNewest(EChatType.WORKSHOP_CHAT, ChatMsgData.Creat(line)));
        else if (line.WorldChatType == WORDCHAT.TypeCommon)
            Tell(ChatMsgData.Creat(line));
    }

    void Hear(CSNtfWorldInvite? message)
    {
        if (message?.WorldInvite is not { } line || !ChatRules.IsHeard(line.BaseInfo?.Id))
            return;
        if (InviteInfo.Read(message) is { } invite)
            chat.InviteChatMsgDlg.Invoke(chat.Lines.KeepNewest(EChatType.INVITE_CHAT,
                ChatMsgData.Creat(line) with { Type = MsgType.InviteItem, Invite = invite }));
        else
            Log.Warning($"An invitation from {line.BaseInfo!.Id} can't be read.");
    }

    [CsTcpMsgCallback(CSMsgID.NtfWorldChat)]
    void NtfWorldChat(CSNtfWorldChat news) => Hear(news.WorldChat);

    [CsTcpMsgCallback(CSMsgID.NtfWorldInvite)]
    void NtfInviteMsg(CSNtfWorldInvite news) => Hear(news);

    /// <summary>The latest lines come after each login.</summary>
    [CsTcpMsgCallback(CSMsgID.NtfHistoyChatMsg)]
    void NtfHistoyChatMsg(CSNtfHistoryChatMsg history)
    {
        foreach (var line in history.World)
            if (!IsKnown(line.WorldChatType == WORDCHAT.TypeSteam ? EChatType.WORKSHOP_CHAT : EChatType.WORLD_CHAT, line))
                Hear(line);
        foreach (var invite in history.Invite)
            if (invite.WorldInvite is { } line && !IsKnown(EChatType.INVITE_CHAT, line))
                Hear(invite);
    }

    /// <summary>After a lost connection most of it has been read.</summary>
    bool IsKnown(EChatType channel, CSDTWorldChat line) =>
        chat.Lines.Of(channel).Exists(message => message.SendTime == line.Timestamp && message.UserId == line.BaseInfo?.Id);
}
