namespace Mirevo.Client.Lobby;

/// <summary>Shows the latest messages, and opens the chat.</summary>
public class UIHallMainLastChat : Component
{
    readonly List<UIHallLastChatItem> _listChatItem = [];
    [Authored] Node _goRedPoint;

    UILink Links => field ??= Node.GetOrAdd<UILink>();

    public void InitUI()
    {
        var latest = ChatMgr.Instance.GetLastChatDatas();
        for (var i = 0; i < _listChatItem.Count; i++)
        {
            _listChatItem[i].Node.SetActive(i < latest.Count);
            if (i < latest.Count)
                _listChatItem[i].InitUI(latest[i]);
        }
        Links.Get("goNothing")?.SetActive(latest.Count == 0);
    }

    public void OnNewMsg() => InitUI();

    public void RefreshRedPoint() => _goRedPoint.SetActive(ChatMgr.Instance.CheckIsShowRedPoint());

    public void RefreshRedPointByType(EChatType type) => RefreshRedPoint();

    public virtual void OpenChat()
    {
        if (!HallState.Instance.Fsm.IsTransition)
            UIChat.OpenUI();
    }

    protected override void HookWake()
    {
        _goRedPoint.SetActive(false);
        foreach (var name in (ReadOnlySpan<string>)["UIHallLastChatItem1", "UIHallLastChatItem2"])
            if (Links.Get(name)?.Get<UIHallLastChatItem>() is { } row)
                _listChatItem.Add(row);
    }

    protected override void HookEnable()
    {
        Follow(ChatMgr.Instance.OnNewLastChatDataDlg, OnNewMsg);
        Follow(ChatMgr.Instance.OnNewLastChatDataDlg, RefreshRedPoint);
        When(ChatMgr.Instance.RefreshRedPoint, RefreshRedPointByType);
    }
}
