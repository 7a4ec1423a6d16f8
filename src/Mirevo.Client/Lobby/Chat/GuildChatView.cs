/*
 * Passes arriving guild messages to the list and the player's lines to the guild request, whose
 * outcome comes back through ended.
 */
namespace Mirevo.Client.Lobby;

/// <summary>The members of the guild.</summary>
public class GuildChatView : ChatView
{
    public override EChatType Channel => EChatType.GUILD_CHAT;

    protected override void Listen() => When(Chat.GuildChatMsgDlg, NewChatMsg);

    protected override void Send(SendChatData line, Action<bool> ended) => Chat.ReqSendGuildChat(line, ended);
}
