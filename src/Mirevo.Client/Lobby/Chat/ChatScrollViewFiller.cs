/*
 * A scrolling list that makes rows only for messages in sight and reuses them. Measure adds the
 * end of each message to _ends; RefreshItems finds the visible range there, frees rows outside it
 * and takes rows for the rest. _ends has to match ItemsParams index by index, and this class never
 * changes the contents of ItemsParams: its owner adds or removes messages there before it calls
 * AddMsgData or RemoveIndex.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Shows messages, each as high as what it says. Only rows in sight exist.</summary>
public class ChatScrollViewFiller : Component
{
    /// <summary>So near to the end, the list follows new messages.</summary>
    const float NearEnd = 90;

    public ScrollView Scroll;

    /// <summary>One for each kind of message. They also measure them.</summary>
    public List<ChatItem> Templates = [];
    public float ItemSpace = 8;

    /// <summary>Where each row ends, from the top.</summary>
    readonly List<float> _ends = [];
    /// <summary>
    /// Rows in use, by index of their message. The indexes hold only until messages are removed
    /// from the front.
    /// </summary>
    readonly Dictionary<int, Row> _active = [];
    readonly List<Row> _free = [];

    public List<ChatMsgData> ItemsParams { get; set; } = [];

    public bool IsShowEnd => Hidden - Scrolled < NearEnd;

    /// <summary>The row after the last one in sight.</summary>
    public int EndIdx => RowAt(Scrolled + ViewLength) is var last && last < _ends.Count ? last + 1 : _ends.Count;

    float ViewLength => Scroll.Viewport.Rect.Height;

    /// <summary>
    /// How far the list can be scrolled; 0 if everything fits.
    /// </summary>
    float Hidden => Math.Max(0, (_ends.Count > 0 ? _ends[^1] : 0) - ViewLength);

    float Scrolled => Scroll.Content!.AnchoredPosition.Y;

    /// <summary>Shows <see cref="ItemsParams"/> from the top.</summary>
    public void Init()
    {
        // RefreshItems leaves active rows as they are, so they have to be freed to be shown anew.
        // The scroll position isn't set here; callers move it afterwards if they need to.
        FreeAll();
        // Before measuring, since the height of a text depends on its width. Take gives the rows
        // this width too.
        foreach (var template in Templates)
            template.RectNode.SetSize(Axis.Horizontal, Scroll.Viewport.Rect.Width);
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

    /// <summary>The oldest messages are gone. Those in sight stay where they are.</summary>
    public void RemoveIndex(int count)
    {
        count = Math.Min(count, _ends.Count);
        if (count == 0)
            return;
        // Has to happen while the old indexes still hold, because every row moves up by count.
        FreeAll();
        // The gap below the last removed row goes too. With ends 50, 108, 166 and a gap of 8,
        // removing one takes 58 off: ends 50, 108, and a scroll position of 100 becomes 42.
        var height = _ends[count - 1] + ItemSpace;
        _ends.RemoveRange(0, count);
        for (var i = 0; i < _ends.Count; i++)
            _ends[i] -= height;
        // After _ends is shortened, so that Hidden already is the new limit.
        Scroll.Content!.AnchoredPosition = new Vector2(0, Math.Clamp(Scrolled - height, 0, Hidden));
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
        // Max brings the lower edge into sight, Min then keeps the upper one there, so a message
        // higher than the view shows its beginning. In a view of 100, a row from 208 to 258 moves
        // the position from 0 to 158.
        Scroll.Content!.AnchoredPosition = new Vector2(0, Math.Min(Math.Max(Scrolled, _ends[row] - ViewLength), top));
        RefreshItems();
    }

    protected override void HookWake() => Scroll.OnChanged.Add(_ => RefreshItems());

    void Measure(in ChatMsgData message) =>
        _ends.Add((_ends.Count > 0 ? _ends[^1] + ItemSpace : 0) + TemplateFor(message).Measure(message));

    void RefreshItems()
    {
        Scroll.Content!.SetSize(Axis.Vertical, Hidden + ViewLength);
        var (first, end) = (RowAt(Scrolled), EndIdx);
        // Free removes keys during the loop. A Dictionary in current .NET allows that, but not
        // adding, which is why new rows get a loop of their own.
        foreach (var index in _active.Keys)
            if (index < first || index >= end)
                Free(index);
        for (var index = first; index < end; index++)
            if (!_active.ContainsKey(index))
                _active.Add(index, Take(index));
    }

    /// <summary>
    /// The first row that ends at or below y; Count if y is past them all. With ends 50 and 108, 50
    /// gives 0, 51 gives 1 and 109 gives 2. It relies on _ends being sorted.
    /// </summary>
    int RowAt(float y) => _ends.BinarySearch(y) is var found && found < 0 ? ~found : found;

    ChatItem TemplateFor(in ChatMsgData message)
    {
        foreach (var template in Templates)
            if (template.IsFor(message))
                return template;
        // Messages of an unknown kind use the first template, so the list must not be empty.
        return Templates[0];
    }

    Row Take(int index)
    {
        var template = TemplateFor(ItemsParams[index]);
        // A row can only be reused for the template it was copied from, as the kinds are built
        // differently.
        var at = _free.FindLastIndex(free => free.Template == template);
        var row = at < 0 ? new Row(template.Node.Copy(Scroll.Content!).Get<ChatItem>()!, template) : _free[at];
        if (at >= 0)
            _free.RemoveAt(at);
        var (item, top) = (row.Item, index == 0 ? 0 : _ends[index - 1] + ItemSpace);
        item.Node.SetActive(true);
        item.RectNode.AnchoredPosition = new Vector2(0, -top);
        item.RectNode.SetSize(new Vector2(template.RectNode.Rect.Width, _ends[index] - top));
        item.Show(ItemsParams[index]);
        return row;
    }

    void Free(int index)
    {
        _active.Remove(index, out var row);
        row.Item.Node.SetActive(false);
        _free.Add(row);
    }

    void FreeAll()
    {
        foreach (var index in _active.Keys)
            Free(index);
    }

    readonly record struct Row(ChatItem Item, ChatItem Template);
}
