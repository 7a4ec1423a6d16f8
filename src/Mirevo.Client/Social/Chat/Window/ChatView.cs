namespace Mirevo.Client.Social;

/// <summary>A channel in the chat window: what was said, and where to what the player says goes.</summary>
public abstract class ChatView : Component
{
    public ChatScrollViewFiller ScrollViewFiller;

    /// <summary>Shown as long as nobody has said anything.</summary>
    public Node GoNothing;

    /// <summary>Messages below those in sight.</summary>
    int _unread;

    public abstract EChatType Channel { get; }

    protected static ChatMgr Chat => ChatMgr.Instance;

    protected abstract Signal<ChatMsgData> News { get; }

    public void Enter()
    {
        Node.SetActive(true);
        When(News, NewBattleChatMsg);
        When(Chat.OnClearChatDlg, OnClear);
        When(Chat.OnTranslateStateRefresh, OnRefreshChatView);
        ScrollViewFiller.ItemsParams = Chat.GetChatMsgDatas(Channel);
        OnClear();
        SkipBottom();
    }

    public void Leave() => Node.SetActive(false);

    /// <summary>Shows the newest message.</summary>
    public void SkipBottom()
    {
        ScrollViewFiller.SkipToEnd();
        _unread = 0;
        Chat.SetRedPointState(Channel, false);
        RefreshUnread();
    }

    public void OnSendMsg(string text) => Say(new(OrskParam.IsOrskChannel ? text : Util.ReplaceBadWord(text, '*')), isTyped: true);

    public void OnSendExpression(uint expression) => Send(new("", expression), isTyped: false);

    /// <summary>Not every phrase has its words in each language.</summary>
    public void OnSendShortcut(ChatItemData phrase) => Say(new(phrase.GetShortcutLocalLanguage(), ShortcutIndex: phrase.index), isTyped: false);

    protected abstract void Send(SendChatData line, bool isTyped);

    /// <summary>A message has another text now, and so another height.</summary>
    protected virtual void OnRefreshChatView(int message) => ScrollViewFiller.Init();

    protected override void HookWake() => ScrollViewFiller.Scroll.OnChanged.Add(_ => RefreshUnread());

    void NewBattleChatMsg(ChatMsgData message)
    {
        var isFollowed = ScrollViewFiller.IsShowEnd || SelfPlayerInfo.IsSelf(message.UserId);
        ScrollViewFiller.AddMsgData(message);
        _unread++;
        if (isFollowed)
            SkipBottom();
        RefreshUnread();
        GoNothing.SetActive(false);
    }

    void Say(SendChatData line, bool isTyped)
    {
        if (line.Content == "")
            UIPopupTips.ShowLocalized("Chat_2");
        else
            Send(line, isTyped);
    }

    void OnClear()
    {
        ScrollViewFiller.Init();
        GoNothing.SetActive(Chat.GetChatMsgDatas(Channel).Count == 0);
    }

    void RefreshUnread()
    {
        _unread = Math.Min(_unread, Math.Max(0, Chat.GetChatMsgDatas(Channel).Count - ScrollViewFiller.EndIdx));
        if (UIChat.HasInstance)
            UIChat.Instance.RefreshUnread(_unread);
    }
}
