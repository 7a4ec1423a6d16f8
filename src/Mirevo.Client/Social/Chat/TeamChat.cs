namespace Mirevo.Client.Social;

/// <summary>What is said in the team or room.</summary>
sealed class TeamChat(ChatMgr chat)
{
    uint _team;

    public void Say(SendChatData line, Action<bool>? ended) =>
        Hall.Ask(new CSReqTeamMsg { Msg = line.Content, Emotion = line.ExpressionId },
            ended: answer => ended?.Invoke(chat.Rules.IsTaken(EChatType.TEAM_CHAT, answer)), quiet: true);

    /// <summary>Another team or room reads nothing of the one before. Who comes back to the same finds its lines again.</summary>
    public void Begin(uint team)
    {
        if (team == _team)
            return;
        _team = team;
        chat.Lines.Clear(EChatType.TEAM_CHAT);
        chat.Unread[EChatType.TEAM_CHAT] = false;
        chat.Latest.Remove(static latest => latest.ChatType == CHATTYPE.Team);
        chat.OnClearChatDlg.Invoke();
    }

    public void Tell(ChatMsgData message)
    {
        message = chat.Lines.Keep(EChatType.TEAM_CHAT, message);
        chat.Latest.Add(message, CHATTYPE.Team);
        if (!SelfPlayerInfo.IsSelf(message.UserId))
            chat.Unread[EChatType.TEAM_CHAT] = true;
        chat.TeamChatMsgDlg.Invoke(message);
    }

    /// <summary>After a lost link the server tells the team's lines again. No two of one person have the same time.</summary>
    bool IsKnown(CSNtfTeamMsg line) => line.Timestamp != 0
        && chat.Lines.Of(EChatType.TEAM_CHAT).Exists(known => known.UserId == line.Id && known.SendTime == line.Timestamp);

    [CsTcpMsgCallback(CSMsgID.NtfTeamMsg)]
    void NtfTeamMsg(CSNtfTeamMsg line)
    {
        if (ChatRules.IsHeard(line.Id) && !IsKnown(line))
            Tell(ChatMsgData.Creat(line));
    }
}
