namespace Mirevo.Client.Social;

/// <summary>What is said in the guild. The guild itself hears it from the server.</summary>
sealed class GuildChat(ChatMgr chat)
{
    public void Say(SendChatData line, Action<bool>? ended)
    {
        if (!GuildManager.Instance.HasGuild())
        {
            UIPopupTips.ShowLocalized("Guild_Invite_TipsContent_02");
            ended?.Invoke(false);
            return;
        }
        Hall.Ask(new CSReqGuildChat { Content = line.Content, Emotion = line.ExpressionId, QuickChat = Math.Max(0, line.ShortcutIndex) },
            ended: answer =>
            {
                if (answer?.Rsp.GuildChat is { } taken)
                    chat.Pauses.Until(EChatType.GUILD_CHAT, taken.NextSendTime);
                ended?.Invoke(chat.Rules.IsTaken(EChatType.GUILD_CHAT, answer));
            }, quiet: true);
    }

    public void Hear(GuildChatInfo line)
    {
        if (!ChatRules.IsHeard(line.Player?.Id))
            return;
        var message = chat.Lines.Keep(EChatType.GUILD_CHAT, ChatMsgData.Creat(line));
        chat.Latest.Add(message, CHATTYPE.Guild);
        chat.GuildChatMsgDlg.Invoke(message);
    }

    /// <summary>Before all lines of the guild come anew, or after the player has left it.</summary>
    public void Clear()
    {
        chat.Lines.Clear(EChatType.GUILD_CHAT);
        chat.Latest.Remove(static latest => latest.ChatType == CHATTYPE.Guild);
        chat.OnClearChatDlg.Invoke();
    }
}
