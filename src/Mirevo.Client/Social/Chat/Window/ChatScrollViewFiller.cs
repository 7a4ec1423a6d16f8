namespace Mirevo.Client.Social;

/// <summary>Shows messages, each as high as what it says. Only rows in sight exist.</summary>
public class ChatScrollViewFiller : Component
{
    /// <summary>So near to the end, the list follows new messages.</summary>
    const float NearEnd = 90;

    public ScrollView Scroll;

    /// <summary>Also measures the messages.</summary>
    public WorldChatItem Template;
    public float ItemSpace = 8;

    /// <summary>Where each row ends, from the top.</summary>
    readonly List<float> _ends = [];
    readonly Dictionary<int, WorldChatItem> _active = [];
    readonly Stack<WorldChatItem> _free = [];

    public List<ChatMsgData> ItemsParams { get; set; } = [];

    public bool IsShowEnd => Hidden - Scrolled < NearEnd;

    /// <summary>The row after the last one in sight.</summary>
    public int EndIdx => RowAt(Scrolled + ViewLength) is var last && last < _ends.Count ? last + 1 : _ends.Count;

    float ViewLength => Scroll.Viewport.Rect.Height;

    float Hidden => Math.Max(0, (_ends.Count > 0 ? _ends[^1] : 0) - ViewLength);

    float Scrolled => Scroll.Content!.AnchoredPosition.Y;

    /// <summary>Shows <see cref="ItemsParams"/> from the top.</summary>
    public void Init()
    {
        foreach (var index in _active.Keys)
            Free(index);
        _ends.Clear();
        foreach (var message in ItemsParams)
            Measure(message);
        RefreshItems();
    }

    public void AddMsgData(ChatMsgData message)
    {
        Measure(message);
        RefreshItems();
    }

    public void SkipToEnd()
    {
        Scroll.Stop();
        Scroll.Content!.AnchoredPosition = new Vector2(0, Hidden);
        RefreshItems();
    }

    /// <summary>Scrolls just far enough to have a message in sight.</summary>
    public void SkipTo(int msgId)
    {
        var row = ItemsParams.FindIndex(message => message.MsgId == msgId);
        if (row < 0)
            return;
        var top = row == 0 ? 0 : _ends[row - 1];
        Scroll.Stop();
        Scroll.Content!.AnchoredPosition = new Vector2(0, Math.Min(Math.Max(Scrolled, _ends[row] - ViewLength), top));
        RefreshItems();
    }

    protected override void HookWake() => Scroll.OnChanged.Add(_ => RefreshItems());

    void Measure(in ChatMsgData message) => _ends.Add((_ends.Count > 0 ? _ends[^1] + ItemSpace : 0) + Template.Measure(message));

    void RefreshItems()
    {
        Scroll.Content!.SetSize(Axis.Vertical, Hidden + ViewLength);
        var (first, end) = (RowAt(Scrolled), EndIdx);
        foreach (var index in _active.Keys)
            if (index < first || index >= end)
                Free(index);
        for (var index = first; index < end; index++)
            if (!_active.ContainsKey(index))
                _active.Add(index, Take(index));
    }

    int RowAt(float y) => _ends.BinarySearch(y) is var found && found < 0 ? ~found : found;

    WorldChatItem Take(int index)
    {
        if (!_free.TryPop(out var row))
            row = Template.Node.Copy(Scroll.Content!).Get<WorldChatItem>()!;
        row.Node.SetActive(true);
        row.RectNode.AnchoredPosition = new Vector2(0, index == 0 ? 0 : -_ends[index - 1] - ItemSpace);
        row.Show(ItemsParams[index]);
        return row;
    }

    void Free(int index)
    {
        _active.Remove(index, out var row);
        row!.Node.SetActive(false);
        _free.Push(row);
    }
}
