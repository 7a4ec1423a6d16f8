namespace Mirevo.Client.Social;

/// <summary>Everybody in the match.</summary>
public class BattleChatView : ChatView
{
    public override EChatType Channel => EChatType.BATTLE_CHAT;

    protected override Signal<ChatMsgData> News => Chat.BattleChatMsgDlg;

    protected override void Send(SendChatData line, bool isTyped)
    {
        if (isTyped && BattleLogicHelper.CreateInfo is { IsGamePauseAndResumeable: true })
            Chat.ReqObCompetoptrChat(line);
        else
            Chat.ReqPvpChat(line);
    }
}
