namespace Mirevo.Client.Social;

/// <summary>A lane in which lines fly from right to left.</summary>
public class UIBarrageElement : Component
{
    /// <summary>Seconds for the width of the screen, and between two lines.</summary>
    const float TextMoveTime = 5, Gap = .5f;

    static readonly Color _letters = Palette.Of("paper");

    /// <summary>Copied for each line. Stands where they come from.</summary>
    public RectNode BornPoint;

    readonly List<RectNode> _flying = [];
    readonly Stack<RectNode> _free = [];
    float _speed;

    /// <summary>Seconds until there is room for another line.</summary>
    public float EmitCoolTime { get; private set; }

    /// <summary>What a line says, for <see cref="EmitBarrage"/>.</summary>
    public static object?[] Said(in ChatMsgData message) => message.IsExpression
        ? [$"{Util.RemoveRichTextChar(message.UserName)}:",
            new SpriteName(GoodsData.GetGoodsData(message.ExpressionId, ITEMTYPE.Emotion)?.GetSpriteName(eSpriteSizeType.Null) ?? "")]
        : [Util.RemoveRichTextChar($"{message.UserName}: {message.Msg}")];

    /// <param name="pace">Changes all lines of the lane.</param>
    public void EmitBarrage(IEnumerable<object?> contents, float pace)
    {
        _speed = RectNode.Size.X / TextMoveTime * pace;
        if (!_free.TryPop(out var line))
            line = (RectNode)BornPoint.Copy(RectNode);
        line.SetActive(true);
        ContentRow.Fill(line, contents, _letters, isRimmed: true);
        line.AnchoredPosition = new Vector2(EmitCoolTime * _speed, 0);
        EmitCoolTime += line.Size.X / _speed + Gap;
        _flying.Add(line);
    }

    public void Clear()
    {
        for (var i = _flying.Count - 1; i >= 0; i--)
            Land(i);
        EmitCoolTime = 0;
    }

    protected override void HookUpdate()
    {
        EmitCoolTime = Math.Max(0, EmitCoolTime - Time.Delta);
        for (var i = _flying.Count - 1; i >= 0; i--)
        {
            var line = _flying[i];
            line.AnchoredPosition -= new Vector2(_speed * Time.Delta, 0);
            if (line.AnchoredPosition.X < -RectNode.Size.X - line.Size.X)
                Land(i);
        }
    }

    protected override void HookDestroy() => Clear();

    void Land(int index)
    {
        var line = _flying[index];
        _flying.RemoveAt(index);
        ContentRow.Clear(line);
        line.SetActive(false);
        _free.Push(line);
    }
}
