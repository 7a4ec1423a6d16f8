/*
 * Ties the chat window to the camp channel of a match: its messages come in, the player's lines go
 * out.
 */
namespace Mirevo.Client.Lobby;

/// <summary>The own side only.</summary>
public class BattleCampChatView : ChatView
{
    public override EChatType Channel => EChatType.CAMP_CHAT;

    protected override void Listen() => When(Chat.BattleCampChatMsgDlg, NewChatMsg);

    protected override void Send(SendChatData line, Action<bool> ended) => Chat.ReqPvPCampChat(line, ended);
}
