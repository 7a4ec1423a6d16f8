namespace Mirevo.Client.Lobby;

/// <summary>Shows for a moment what somebody in the room has said while the chat is closed, and that something is unread.</summary>
public class UICreateRoomLastTeamChat : Component
{
    const float FadeTime = .3f;

    /// <summary>Seconds.</summary>
    public float ShowTime = 5;

    public CanvasGroup canvasGroup;
    public Text txtContent;

    /// <summary>A mark at the chat's button.</summary>
    public Node unread;

    double _hidesAt;

    protected override void HookWake()
    {
        canvasGroup.Alpha = 0;
        When(ChatMgr.Instance.TeamChatMsgDlg, OnNewTeamMsg);
        When(ChatMgr.Instance.RefreshRedPoint, _ => ShowUnread());
        ShowUnread();
    }

    protected override void HookUpdate()
    {
        var (alpha, step) = (canvasGroup.Alpha, Time.Delta / FadeTime);
        var shown = Time.Real < _hidesAt ? Math.Min(1, alpha + step) : Math.Max(0, alpha - step);
        if (shown != alpha)
            canvasGroup.Alpha = shown;
    }

    void ShowUnread() => unread.SetActive(ChatMgr.Instance.CheckIsShowRedPoint());

    void OnNewTeamMsg(ChatMsgData message)
    {
        if (UIChat.HasInstance)
            return;
        var (sender, words) = (Util.RemoveRichTextChar(message.UserName), ChatLine.WordsOf(message));
        words = ChatLine.Fit(sender, words, txtContent);
        txtContent.Content = sender == "" ? words : $"<color=#b5ac92>{sender}:</color> {words}";
        _hidesAt = Time.Real + ShowTime;
    }
}
