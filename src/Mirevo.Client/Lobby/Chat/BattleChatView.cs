/*
 * Ties the chat window to the channel of the whole match, and gives watchers and observers a
 * reason why they can't write.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Everybody in the match. Who only watches can read it.</summary>
public class BattleChatView : ChatView
{
    public override EChatType Channel => EChatType.BATTLE_CHAT;

    public override string Obstacle =>
        BattleLogicHelper.CreateInfo is { IsWatch: true } or { TeamGroup: TEAMGROUP.TypeObserver } ? "Chat_14" : "";

    protected override void Listen() => When(Chat.BattleChatMsgDlg, NewChatMsg);

    protected override void Send(SendChatData line, Action<bool> ended)
    {
        // Only typed text, without phrase or emote, takes this way; without a CreateInfo
        // everything goes to ReqPvpChat.
        if (line.ShortcutIndex < 0 && line.ExpressionId == 0 && BattleLogicHelper.CreateInfo is { IsGamePauseAndResumeable: true })
            Chat.ReqObCompetoptrChat(line, ended);
        else
            Chat.ReqPvpChat(line, ended);
    }
}
