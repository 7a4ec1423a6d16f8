/*
 * Receives and sends team messages; Obstacle asks for the team anew at each read, so the answer
 * follows when the team changes.
 */
namespace Mirevo.Client.Lobby;

/// <summary>The team or room.</summary>
public class TeamChatView : ChatView
{
    public override EChatType Channel => EChatType.TEAM_CHAT;

    public override string Obstacle => TeamManager.Instance.HasTeam ? "" : "Chat_NotTeam";

    protected override void Listen() => When(Chat.TeamChatMsgDlg, NewChatMsg);

    protected override void Send(SendChatData line, Action<bool> ended) => Chat.ReqSendTeamChat(line, ended);
}
