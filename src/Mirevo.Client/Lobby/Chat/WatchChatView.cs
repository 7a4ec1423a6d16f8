namespace Mirevo.Client.Lobby;

/// <summary>Those who watch a match: all of them, or those who talk about the side that is watched.</summary>
public class WatchChatView : ChatView
{
    const int AboutLocked = 1;
    const float TabsHeight = 54;

    public TabButtonGroup GroupBtn;

    public override EChatType Channel => EChatType.WATCH_CHAT;

    protected override Vector2 RoomForControls => new(0, TabsHeight);

    protected override List<ChatMsgData> Messages => Chat.GetChatMsgDatas(Channel, camp: Camp);

    int Camp => GroupBtn.CurIndex == AboutLocked ? ChatMgr.LockedCamp : ChatMgr.PublicCamp;

    protected override void Listen() => When(Chat.BattleWatchChatMsgDlg, (message, camp) =>
    {
        if (camp == Camp)
            NewChatMsg(message);
    });

    protected override void Send(SendChatData line, Action<bool> ended) => Chat.ReqPVPWatchChat(line, Camp, ended);

    protected override void HookWake() => GroupBtn.TabClickEvent.Add(tab =>
    {
        GroupBtn.CurIndex = tab;
        Refill();
    });
}
