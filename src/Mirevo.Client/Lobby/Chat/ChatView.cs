namespace Mirevo.Client.Lobby;

/// <summary>A channel in the chat window: what was said, and where to what the player says goes.</summary>
public abstract class ChatView : Component
{
    /// <summary>Messages below those in sight.</summary>
    int _unread;

    public abstract EChatType Channel { get; }

    /// <summary>Where the messages are shown.</summary>
    public ChatPage Page { get; set; }

    public ChatScrollViewFiller ScrollViewFiller => Page.ScrollViewFiller;

    /// <summary>Key of the reason why the player can't write here now; empty if nothing is in the way.</summary>
    public virtual string Obstacle => "";

    /// <summary>Id of whom the player writes to, in private talks.</summary>
    public virtual string Receiver => "";

    /// <summary>Key of the text for a channel in which nobody has said anything.</summary>
    protected virtual string NothingKey => "BattleHud_NoChat";

    protected static ChatMgr Chat => ChatMgr.Instance;

    protected virtual List<ChatMsgData> Messages => Chat.GetChatMsgDatas(Channel);

    /// <summary>Room that the channel needs beside and above its messages.</summary>
    protected virtual Vector2 RoomForControls => Vector2.Zero;

    /// <param name="arg">Whom to write to, in private talks.</param>
    public virtual void Enter(object? arg)
    {
        Node.SetActive(true);
        Page.Place(RoomForControls.X, RoomForControls.Y);
        Listen();
        When(Chat.OnClearChatDlg, Refill);
        When(Chat.ChatMsgDelDlg, OnDropped);
        When(Chat.OnTranslateStateRefresh, OnRefreshChatView);
        When(PlayerInfoManager.Instance.PlayerBaseInfoUpdateDlg, ShowNames);
        ScrollViewFiller.Scroll.OnChanged.Add(OnScrolled);
        Refill();
    }

    /// <summary>Once more does no harm.</summary>
    public virtual void Leave()
    {
        ScrollViewFiller.Scroll.OnChanged.Remove(OnScrolled);
        Node.SetActive(false);
    }

    /// <summary>Shows the newest message.</summary>
    public void SkipBottom()
    {
        ScrollViewFiller.SkipToEnd();
        _unread = 0;
        Chat.SetRedPointState(Channel, false);
        RefreshUnread();
    }

    /// <param name="ended">Gets whether it has been said. Until then the text stays in its field.</param>
    public void OnSendMsg(string text, Action<bool> ended) =>
        Say(new(OrskParam.IsOrskChannel ? text : Util.ReplaceBadWord(text, '*')), ended);

    public void OnSendExpression(uint expression, Action<bool> ended) => Send(new("", expression), ended);

    /// <summary>Not every phrase has its words in each language.</summary>
    public void OnSendShortcut(ChatItemData phrase, Action<bool> ended) =>
        Say(new(phrase.GetShortcutLocalLanguage(), ShortcutIndex: phrase.index), ended);

    /// <summary>Follows what is said.</summary>
    protected abstract void Listen();

    protected abstract void Send(SendChatData line, Action<bool> ended);

    /// <summary>A message has another text now, and so another height.</summary>
    protected virtual void OnRefreshChatView(int message)
    {
        ScrollViewFiller.Init();
        ScrollViewFiller.SkipTo(message);
    }

    /// <summary>Shows all messages anew, the newest in sight.</summary>
    protected virtual void Refill()
    {
        ScrollViewFiller.ItemsParams = Messages;
        NameSenders();
        ScrollViewFiller.Init();
        ShowNothing();
        SkipBottom();
    }

    protected void NewChatMsg(ChatMsgData message)
    {
        var isFollowed = ScrollViewFiller.IsShowEnd || SelfPlayerInfo.IsSelf(message.UserId);
        ScrollViewFiller.AddMsgData(message);
        _unread++;
        if (isFollowed)
            SkipBottom();
        RefreshUnread();
        ShowNothing();
    }

    void ShowNames()
    {
        if (NameSenders())
            ScrollViewFiller.Init();
    }

    /// <summary>
    /// Who comes back to a talk may read lines before anything is known about who wrote them. Team mates look in old lines as they do now,
    /// as in private talks.
    /// </summary>
    bool NameSenders()
    {
        var (messages, hasNews) = (ScrollViewFiller.ItemsParams, false);
        for (var i = 0; i < messages.Count; i++)
            if (messages[i] is { Type: not MsgType.System } line && (line.UserName == "" || Channel == EChatType.TEAM_CHAT))
            {
                messages[i] = line.UpdatePlayerBaseInfo();
                hasNews |= (messages[i].UserName, messages[i].HeadIconId) != (line.UserName, line.HeadIconId);
            }
        return hasNews;
    }

    void Say(SendChatData line, Action<bool> ended)
    {
        if (line.Content == "")
        {
            UIPopupTips.ShowLocalized("Chat_2");
            ended(false);
        }
        else
            Send(line, ended);
    }

    void OnDropped(EChatType channel, int count)
    {
        if (channel == Channel)
            ScrollViewFiller.RemoveIndex(count);
    }

    void OnScrolled(Vector2 position) => RefreshUnread();

    void ShowNothing()
    {
        Page.GoNothing.SetActive(ScrollViewFiller.ItemsParams.Count == 0);
        Page.NothingText.Content = Localization.GetText(NothingKey);
    }

    void RefreshUnread()
    {
        _unread = Math.Min(_unread, Math.Max(0, ScrollViewFiller.ItemsParams.Count - ScrollViewFiller.EndIdx));
        if (UIChat.HasInstance)
            UIChat.Instance.RefreshUnread(_unread);
    }
}
