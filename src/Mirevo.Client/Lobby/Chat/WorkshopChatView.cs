/*
 * Lists workshop messages as they arrive, while the player's own lines go out through the world
 * chat request with the type TypeSteam.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Those who play players' maps.</summary>
public class WorkshopChatView : ChatView
{
    public override EChatType Channel => EChatType.WORKSHOP_CHAT;

    protected override string NothingKey => "Chat_SayHello";

    protected override void Listen() => When(Chat.WorkshopChatMsgDlg, NewChatMsg);

    protected override void Send(SendChatData line, Action<bool> ended) => Chat.ReqSendWorldChat(line, WORDCHAT.TypeSteam, ended: ended);
}
