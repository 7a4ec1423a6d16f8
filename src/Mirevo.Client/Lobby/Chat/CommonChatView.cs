/*
 * Ties the chat window to the world channel and logs in to the chat when the player enters it.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Everybody in the lobby.</summary>
public class CommonChatView : ChatView
{
    public override EChatType Channel => EChatType.WORLD_CHAT;

    protected override string NothingKey => "Chat_SayHello";

    public override void Enter(object? arg)
    {
        base.Enter(arg);
        // After base.Enter, so that the view already listens when messages come in.
        ChatConnector.Instance.Login();
    }

    protected override void Listen() => When(Chat.WorldChatMsgDlg, NewChatMsg);

    protected override void Send(SendChatData line, Action<bool> ended) => Chat.ReqSendWorldChat(line, ended: ended);
}
