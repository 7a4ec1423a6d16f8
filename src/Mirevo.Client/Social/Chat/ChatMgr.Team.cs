namespace Mirevo.Client.Social;

/// <summary>What is said in the team or room, and in the guild.</summary>
public partial class ChatMgr
{
    uint _chattingTeam;

    /// <param name="ended">Gets whether the server has taken it.</param>
    public void ReqSendTeamChat(SendChatData line, Action<bool>? ended = null) =>
        Hall.Ask(new CSReqTeamMsg { Msg = line.Content, Emotion = line.ExpressionId },
        ended: answer => ended?.Invoke(CheckAnswer(EChatType.TEAM_CHAT, answer)), quiet: true);

    /// <inheritdoc cref="ReqSendTeamChat"/>
    public void ReqSendGuildChat(SendChatData line, Action<bool>? ended = null)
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
                    SetSelfGuildChatInterval(taken.NextSendTime);
                ended?.Invoke(CheckAnswer(EChatType.GUILD_CHAT, answer));
            }, quiet: true);
    }

    /// <summary>Tells in the chat of the team what a member did.</summary>
    public void AddTeamTipsMsgData(string userId, ETeamTipsMsgType type)
    {
        if (PlayerInfoManager.Instance.GetPlayerInfo(userId) is not { } player)
            return;
        var name = Util.RemoveRichTextChar(player.UserName == "" ? userId : player.UserName);
        var text = type switch
        {
            ETeamTipsMsgType.Join => Localization.GetText("Chat_JoinTeam", name),
            ETeamTipsMsgType.Leave => Localization.GetText("Chat_LeaveTeam", name),
            ETeamTipsMsgType.Kick when SelfPlayerInfo.IsSelf(userId) => Localization.GetText("Chat_SelfKickTeam"),
            ETeamTipsMsgType.Kick => Localization.GetText("Chat_KickTeam", name),
            _ => Localization.GetText("Chat_6", name),
        };
        UIPopupTips.Show(text);
        TellTeam(Keep(EChatType.TEAM_CHAT, ChatMsgData.Notice(text)));
    }

    /// <summary>A line that the guild's members read.</summary>
    public void AddGuildChatMsg(GuildChatInfo line)
    {
        if (line.Player == null || !IsHeard(line.Player.Id))
            return;
        var message = Keep(EChatType.GUILD_CHAT, ChatMsgData.Creat(line));
        AddLastChatData(message, CHATTYPE.Guild);
        GuildChatMsgDlg.Invoke(message);
    }

    /// <summary>Before all lines of the guild come anew, or after the player has left it.</summary>
    public void ClearGuildChatMsg()
    {
        ListOf(EChatType.GUILD_CHAT).Clear();
        RemoveMatchDatas(static latest => latest.ChatType == CHATTYPE.Guild);
        OnClearChatDlg.Invoke();
    }

    /// <summary>Another team or room reads nothing of the one before. Who comes back to the same finds its lines again.</summary>
    public void BeginTeamChat(uint teamId)
    {
        if (teamId == _chattingTeam)
            return;
        _chattingTeam = teamId;
        ListOf(EChatType.TEAM_CHAT).Clear();
        SetRedPointState(EChatType.TEAM_CHAT, false);
        RemoveMatchDatas(static latest => latest.ChatType == CHATTYPE.Team);
        OnClearChatDlg.Invoke();
    }

    /// <param name="nextSendTime">By the server's clock.</param>
    public void SetSelfGuildChatInterval(long nextSendTime) => SetInterval(EChatType.GUILD_CHAT, nextSendTime - Util.GetSvrUtcTime());

    [CsTcpMsgCallback(CSMsgID.NtfTeamMsg)]
    void NtfTeamMsg(CSTcpMsg msg)
    {
        if (msg.Ntf.TeamMsg is { } line && IsHeard(line.Id))
            TellTeam(Keep(EChatType.TEAM_CHAT, ChatMsgData.Creat(line)));
    }

    void TellTeam(ChatMsgData message)
    {
        AddLastChatData(message, CHATTYPE.Team);
        if (!SelfPlayerInfo.IsSelf(message.UserId))
            SetRedPointState(EChatType.TEAM_CHAT, true);
        TeamChatMsgDlg.Invoke(message);
    }
}
