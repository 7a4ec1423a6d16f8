namespace Mirevo.Client.Lobby;

/// <summary>Those who watch a match: all of them, or those who talk about the side that is watched.</summary>
public class WatchChatView : ChatView
{
    const int AboutLocked = 1;
    const float TabsHeight = 54;

    public TabButtonGroup GroupBtn;

    /// <summary>The side whose lines are listed.</summary>
    int _listed = ChatMgr.PublicCamp;

    public override EChatType Channel => EChatType.WATCH_CHAT;

    protected override Vector2 RoomForControls => new(0, TabsHeight);

    protected override List<ChatMsgData> Messages => Chat.GetChatMsgDatas(Channel, camp: _listed);

    int Camp => GroupBtn.CurIndex == AboutLocked ? ChatMgr.LockedCamp : ChatMgr.PublicCamp;

    protected override void Listen() => When(Chat.BattleWatchChatMsgDlg, (message, camp) =>
    {
        if (camp == _listed)
            NewChatMsg(message);
    });

    protected override void Refill()
    {
        _listed = Camp;
        base.Refill();
    }

    /// <summary>Somebody of another side may be watched now.</summary>
    protected override void HookUpdate()
    {
        if (_listed != Camp)
            Refill();
    }

    protected override void Send(SendChatData line, Action<bool> ended) => Chat.ReqPVPWatchChat(line, Camp, ended);

    protected override void HookWake() => GroupBtn.TabClickEvent.Add(tab =>
    {
        GroupBtn.CurIndex = tab;
        Refill();
    });
}
