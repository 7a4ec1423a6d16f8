namespace Mirevo.Client.Framework;

/// <summary>Two copies of a text that run after each other without end: one that has left the window joins again behind the other.</summary>
sealed class TextBelt(RectNode main, RectNode sub)
{
    float _period, _target;

    /// <summary>Puts the second copy behind the first one, which stays where it is.</summary>
    /// <param name="period">Width of the text and the gap.</param>
    /// <param name="toRight">Text from the right is read in that direction.</param>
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
