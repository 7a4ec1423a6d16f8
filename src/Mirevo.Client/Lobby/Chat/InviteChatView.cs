namespace Mirevo.Client.Lobby;

/// <summary>Invitations to everybody. In place of the field there is a button to write one.</summary>
public class InviteChatView : ChatView
{
    public override EChatType Channel => EChatType.INVITE_CHAT;

    protected override string NothingKey => "Chat_NoInvitations";

    protected override void Listen()
    {
        When(Chat.InviteChatMsgDlg, NewChatMsg);
        When(WorkshopMgr.Instance.OnCommonBaseDataChangeCallback, Refill); // names of maps have come
        When(TeamManager.Instance.RefreshTeamStatus, Refill); // nobody joins the own team
    }

    protected override void Send(SendChatData line, Action<bool> ended) => ended(false);
}
