namespace Mirevo.Client.Social;

/// <summary>The own side only.</summary>
public class BattleCampChatView : ChatView
{
    public override EChatType Channel => EChatType.CAMP_CHAT;

    protected override Signal<ChatMsgData> News => Chat.BattleCampChatMsgDlg;

    protected override void Send(SendChatData line, bool isTyped) => Chat.ReqPvPCampChat(line);

    protected override void OnRefreshChatView(int message)
    {
        base.OnRefreshChatView(message);
        ScrollViewFiller.SkipTo(message);
    }
}
