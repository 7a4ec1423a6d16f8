namespace Mirevo.Client.Lobby;

/// <summary>Shows the latest messages, and opens the chat.</summary>
public class UIHallMainLastChat : Component
{
    [Authored] UIHallLastChatItem _uiHallLastChatItem1, _uiHallLastChatItem2;
    [Authored] Node _goNothing, _goRedPoint;

    UIHallLastChatItem[] Rows => field ??= [_uiHallLastChatItem1, _uiHallLastChatItem2];

    public void InitUI()
    {
        var latest = ChatMgr.Instance.GetLastChatDatas();
        for (var i = 0; i < Rows.Length; i++)
        {
            Rows[i].Node.SetActive(i < latest.Count);
            if (i < latest.Count)
                Rows[i].InitUI(latest[i]);
        }
        _goNothing.SetActive(latest.Count == 0);
    }

    public void OnNewMsg() => InitUI();

    public void RefreshRedPoint() => _goRedPoint.SetActive(ChatMgr.Instance.CheckIsShowRedPoint());

    public void RefreshRedPointByType(EChatType type) => RefreshRedPoint();

    public virtual void OpenChat()
    {
        if (!HallState.Instance.Fsm.IsTransition)
            UIChat.OpenUI();
    }

    protected override void HookWake() => _goRedPoint.SetActive(false);

    protected override void HookEnable()
    {
        Follow(OnNewMsg, ChatMgr.Instance.OnNewLastChatDataDlg, PlayerInfoManager.Instance.PlayerBaseInfoUpdateDlg);
        Follow(ChatMgr.Instance.OnNewLastChatDataDlg, RefreshRedPoint);
        When(ChatMgr.Instance.RefreshRedPoint, RefreshRedPointByType);
    }
}
