namespace Mirevo.Client.Lobby;

/// <summary>Shows messages from world chat for a few seconds each, on pages without the latest messages.</summary>
public class UIHallMainLastWorldChat : Component
{
    /// <summary>Seconds.</summary>
    const float CheckInterval = .15f;
    const long NewestAge = 2;
    const string Flash = "message", EndFlash = "unMessage";

    public Animator animator;

    /// <summary>Rows and their texts.</summary>
    public Node[] ObjItems = [];
    public Text[] Txts = [];

    /// <summary>Seconds each message is shown.</summary>
    public int ShowTime = 5;

    /// <summary>One entry per row, the oldest message first.</summary>
    readonly List<ChatItemShowState> _showList = [];

    bool _bDoAni, _firstOpen = true;

    /// <summary>Seconds since the start of the program.</summary>
    static long Now => (long)Time.Real;

    public void OnNewWorldMsg(ChatMsgData message)
    {
        if (_showList.Count == 0)
            return;
        var row = _showList[0];
        _showList.RemoveAt(0);
        var sender = Util.RemoveRichTextChar(message.UserName);
        var words = ChatLine.Fit(sender, ChatLine.WordsOf(message), row.Txt);
        row.Txt.Content = $"<color=#b5ac92>{sender}:</color> {words}";
        (row.State, row.Time) = (true, Now);
        row.Obj.SetLast();
        _firstOpen = false;
        _showList.Add(row);
    }

    /// <summary>Shows nothing while the chat itself is open.</summary>
    public void CheckShowState()
    {
        if (UIChat.HasInstance)
        {
            if (_showList.Count > 0)
                _showList[0].Time = long.MinValue;
            SetFlash(false);
            return;
        }
        foreach (var row in _showList)
        {
            if (!row.State && _bDoAni)
                continue;
            row.State = !_firstOpen && row.Time != long.MinValue && Now - row.Time <= ShowTime;
            SetFlash(row.State);
        }
    }

    protected override void HookWake()
    {
        for (var i = 0; i < Math.Min(ObjItems.Length, Txts.Length); i++)
            _showList.Add(new ChatItemShowState(ObjItems[i], Txts[i]));
    }

    protected override void HookEnable()
    {
        (_bDoAni, _firstOpen) = (false, true); // the animation begins anew, too
        foreach (var row in _showList)
            (row.State, row.Time) = (false, long.MinValue);
        When(ChatMgr.Instance.WorldChatMsgDlg, OnNewWorldMsg);
        Repeat(CheckShowState, 0, CheckInterval);
        if (ChatMgr.Instance.GetWorldChatByIdx(ChatMgr.Instance.WorldChatCnt - 1) is { MsgId: not -1 } newest
            && Now - newest.time <= NewestAge)
            OnNewWorldMsg(newest);
    }

    void SetFlash(bool on)
    {
        if (_bDoAni == on)
            return;
        _bDoAni = on;
        AnimatorUtil.DoSetTrigger(animator, on ? Flash : EndFlash);
    }

    sealed class ChatItemShowState(Node obj, Text txt)
    {
        public Node Obj => obj;
        public Text Txt => txt;

        /// <summary>The message is being shown.</summary>
        public bool State;

        /// <summary>When the message arrived.</summary>
        public long Time = long.MinValue;
    }
}
