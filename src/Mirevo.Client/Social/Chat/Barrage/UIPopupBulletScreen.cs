/*
 * Queues world chat messages while the screen exists and hands them to the lanes, at most one per
 * update and oldest first.
 */
namespace Mirevo.Client.Social;

/// <summary>What everybody in the lobby says flies over the screen.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupBulletScreen"), AutoCreateSingleton]
[Until(Stay.Lobby)]
public class UIPopupBulletScreen : UIMenu<UIPopupBulletScreen>
{
    const int MostWaiting = 200;

    public List<UIBarrageElement> Lanes = [];

    readonly Queue<ChatMsgData> _msgQueue = [];

    /// <summary>Lanes that haven't had a line since all others had one.</summary>
    readonly List<UIBarrageElement> _next = [];

    public static void Show(bool bShow)
    {
        if (bShow)
            ShowPopup();
        else if (HasInstance)
            Instance.Close();
    }

    protected override void OnInitialize() => When(ChatMgr.Instance.WorldChatMsgDlg, message =>
    {
        // When the queue is full, the new message is dropped and the waiting ones stay.
        if (_msgQueue.Count < MostWaiting)
            _msgQueue.Enqueue(message);
    });

    protected override void HookUpdate()
    {
        if (_msgQueue.Count == 0)
            return;
        if (_next.Count == 0)
            _next.AddRange(Lanes);
        // Searches only lanes still due in this round, so a message waits while these are busy,
        // even if a lane already served is free.
        if (_next.FindIndex(static lane => lane.EmitCoolTime <= 0) is not (>= 0 and var free))
            return;
        _next[free].EmitBarrage(UIBarrageElement.Said(_msgQueue.Dequeue()), 1);
        _next.RemoveAt(free);
    }
}
