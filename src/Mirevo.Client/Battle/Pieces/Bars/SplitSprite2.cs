namespace Mirevo.Client.Battle;

/// <summary>A bar with marks at even distances, so that one sees how much a full bar is.</summary>
public class SplitSprite2 : Component
{
    const float MarkHeight = .04f;

    /// <summary>From one short mark to the next, and how many of those there are from one long mark to the next.</summary>
    public float mainSpriteValue = 200;
    public int showLongPerMainSpriteCount = 5;

    /// <summary>Bars worth as much have no short marks, or none at all.</summary>
    public int hideShortDivisionMaxValue = 2500, maxHideDivisionValue = 10000;

    [Optional] public Node? shortDivisionSpriteNode, longDivisionSpriteNode;
    [Optional] public SpriteRenderer? mainRender;

    readonly List<Node> _shortMarks = [], _longMarks = [];
    readonly Stack<Node> _idleShort = new(), _idleLong = new();
    float _maxWidth = 1, _currentWidth = 1, _meshWidth, _initScale = 1;

    public void SetSprite(Sprite? sprite)
    {
        if (mainRender != null)
            mainRender.Sprite = sprite;
    }

    /// <param name="currentWidth">Stays as it is if not above 0.</param>
    public void SetMaxWidth(float maxWidth, float currentWidth)
    {
        _maxWidth = maxWidth;
        _currentWidth = Math.Min(currentWidth > 0 ? currentWidth : _currentWidth, maxWidth);
        Refresh();
    }

    public void SetFilledWidth(float currentWidth)
    {
        _currentWidth = Math.Min(currentWidth, _maxWidth);
        Refresh();
    }

    public Node? AllocateDivisionNode(bool isLong)
    {
        if ((isLong ? _idleLong : _idleShort).TryPop(out var idle))
        {
            idle.SetActive(true);
            return idle;
        }
        var made = (isLong ? longDivisionSpriteNode : shortDivisionSpriteNode)?.Copy(Node);
        made?.SetActive(true);
        return made;
    }

    public void FreeDivisionNode(bool isLong, Node node)
    {
        node.SetActive(false);
        (isLong ? _idleLong : _idleShort).Push(node);
    }

    protected override void HookWake()
    {
        if (mainRender == null)
            return;
        (_meshWidth, _initScale) = (mainRender.Size.X * mainRender.Node.LocalScale.X, mainRender.Node.LocalScale.X);
    }

    void Refresh()
    {
        if (mainRender == null)
            return;
        var (filled, bar) = (_currentWidth / _maxWidth, mainRender.Node);
        bar.LocalScale = bar.LocalScale with { X = filled * _initScale };
        bar.LocalPosition = bar.LocalPosition with { X = (mainRender.Sprite?.Pivot.X ?? 0) * filled * _meshWidth }; // its left end stays
        Mark(_longMarks, isLong: true, _maxWidth < maxHideDivisionValue ? mainSpriteValue * showLongPerMainSpriteCount : 0);
        Mark(_shortMarks, isLong: false, _maxWidth < hideShortDivisionMaxValue ? mainSpriteValue : 0);
    }

    /// <summary>Only over what is filled.</summary>
    void Mark(List<Node> marks, bool isLong, float step)
    {
        var count = step > 0 ? (int)(_currentWidth / step) : 0;
        for (var i = marks.Count - 1; i >= count; i--)
        {
            FreeDivisionNode(isLong, marks[i]);
            marks.RemoveAt(i);
        }
        while (marks.Count < count && AllocateDivisionNode(isLong) is { } mark)
            marks.Add(mark);
        for (var i = 0; i < marks.Count; i++)
            marks[i].LocalPosition = new Vector3(step * (i + 1) * _meshWidth / _maxWidth, MarkHeight, 0);
    }
}
