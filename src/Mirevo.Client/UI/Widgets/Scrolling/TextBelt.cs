namespace Mirevo.Client.UI;

/// <summary>Two copies of a text that scroll endlessly. When one has left the view, it moves behind the other.</summary>
sealed class TextBelt(RectNode main, RectNode sub)
{
    float _period, _target;

    /// <summary>Places the second copy behind the first.</summary>
    /// <param name="period">Width of the text and the gap.</param>
    /// <param name="toRight">For right-to-left texts.</param>
    public void Begin(float period, bool toRight)
    {
        (_period, _target) = (period, main.AnchoredPosition.X);
        sub.AnchoredPosition = new Vector2(Behind(toRight), 0);
    }

    public void Move(float way, bool toRight)
    {
        Move(main, way, toRight);
        Move(sub, way, toRight);
    }

    void Move(RectNode copy, float way, bool toRight)
    {
        var x = copy.AnchoredPosition.X + (toRight ? way : -way);
        var isOut = toRight ? x > _period : x < -_period;
        copy.AnchoredPosition = isOut ? new Vector2(Behind(toRight), 0) : copy.AnchoredPosition with { X = x };
    }

    float Behind(bool toRight) => toRight ? _target - _period : _target + _period;
}
