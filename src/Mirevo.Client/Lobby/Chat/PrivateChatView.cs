namespace Mirevo.Client.Lobby;

/// <summary>Talks with one player. Beside them stands everybody with whom there is a talk, or could be.</summary>
public class PrivateChatView : ChatView
{
    const float TalkersWidth = 256;

    /// <summary>Seconds between two looks at who is there.</summary>
    const float StatusInterval = 5;

    public ScrollViewFiller PrivatePlayerList;

    /// <summary>Copied for each talker.</summary>
    public Node CellItem;

    public override EChatType Channel => EChatType.PERSONAL_CHAT;

    public override string Obstacle => Receiver == "" ? "Chat_NotChatObjct" : "";

    public override string Receiver => Chat.GetPrivateCurrentTalker()?.UserId ?? "";

    protected override string NothingKey => Receiver == "" ? "Chat_NotChatObjct" : "Chat_SayHello";

    protected override Vector2 RoomForControls => new(TalkersWidth, 0);

    protected override List<ChatMsgData> Messages => Chat.GetChatMsgDatas(Channel, Receiver);

    /// <param name="arg">The id of a player; null for whoever wrote last.</param>
    public override void Enter(object? arg)
    {
        Chat.SetPrivateTo(arg as string
            ?? (Chat.LatestTalker is { Length: > 0 } latest ? latest : Chat.GetPrivateTalkerList().FirstOrDefault()?.UserId ?? ""));
        base.Enter(arg);
        CallRepeating(UpdateOnlinePlayer, 0, StatusInterval);
    }

    public override void Leave()
    {
        CancelCalls();
        Chat.ClearCurPrivateTalker();
        base.Leave();
    }

    /// <summary>Opens the talk with somebody.</summary>
    public void TalkTo(string userId)
    {
        Chat.SetPrivateTo(userId);
        Refill();
        UIChat.Instance.ShowInput();
    }

    protected override void HookWake() => CellItem.SetActive(false);

    protected override void Listen()
    {
        When(Chat.PrivateChatMsgDlg, message =>
        {
            if (Receiver is { Length: > 0 } talker && (message.UserId == talker || message.ReceiverId == talker))
                NewChatMsg(message);
        });
        Follow(ShowTalkers, Chat.ChatStateDlg, FriendsDataMgr.Instance.OnFriendDataChange, PlayerInfoManager.Instance.OnPlayerStatusChange,
            PlayerInfoManager.Instance.PlayerBaseInfoUpdateDlg);
    }

    protected override void Send(SendChatData line, Action<bool> ended) =>
        Chat.ReqSendChat(line with { ReceiverId = Receiver }, ended: ended);

    void ShowTalkers()
    {
        (PrivatePlayerList.Template, PrivatePlayerList.ItemsParams) = (CellItem, Chat.GetPrivateTalkerList());
        PrivatePlayerList.RefreshItems();
        if (UIChat.HasInstance)
            UIChat.Instance.ShowObstacle();
    }

    void UpdateOnlinePlayer()
    {
        // Whom the player follows is shown as soon as he is known to be there.
        foreach (var id in Chat.GetPrivateTalkerList().ConvertAll(static talker => talker.UserId)
            .Union(FriendsDataMgr.Instance.GetFriendIdsByType(FRIENDTYPE.Follow)))
            PlayerInfoManager.Instance.GetPlayerInfo(id)?.CheckUpdateStatus(true);
    }
}
