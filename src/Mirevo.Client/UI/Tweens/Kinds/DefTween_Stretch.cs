/*
 * Turns distances from the parent's edges into offsets and tweens a control between two such
 * pairs. CreateTween works out both pairs through Adjust and puts the control at its start at
 * once. Stretch then blends the pairs as the share runs from 0 to 1, on the axes that the anchors
 * select.
 */
namespace Mirevo.Client.UI;

/// <summary>Moves the edges of controls in the directions in which they stretch with their parent. Others move up and down.</summary>
public class DefTween_Stretch : DefTween<RectNode, (Vector2 Min, Vector2 Max)>
{
    public DefTweenStretchParams stretchParams = new();
    public bool ignoreHor, ignoreVer, isRelative;

    protected override RectNode? PartOf(Node item) => item as RectNode;

    protected override (Vector2 Min, Vector2 Max) Read(RectNode part) => (part.OffsetMin, part.OffsetMax);

    protected override void Write(RectNode part, (Vector2 Min, Vector2 Max) value) => (part.OffsetMin, part.OffsetMax) = value;

    protected override Tween CreateTween(RectNode part)
    {
        // Must be computed before the start is written, or relative end distances would be added
        // to the start instead of the control's present offsets.
        var end = stretchParams.toSelfValue ? Read(part) : Adjust(Read(part), stretchParams.horTo, stretchParams.verTo);
        if (!stretchParams.fromSelfValue)
            Write(part, Adjust(Read(part), stretchParams.horFrom, stretchParams.verFrom));
        var start = Read(part);
        return Tween.To(static () => 0f, share => Stretch(part, start, end, share), 1, Timing.duration);
    }

    static void Stretch(RectNode part, (Vector2 Min, Vector2 Max) start, (Vector2 Min, Vector2 Max) end, float share)
    {
        var (growsWide, growsHigh) = (part.AnchorMin.X != part.AnchorMax.X, part.AnchorMin.Y != part.AnchorMax.Y);
        // Y stays put only if the control stretches in width but not in height; X moves only if
        // the width stretches.
        var grows = new Vector2(growsWide ? share : 0, growsHigh || !growsWide ? share : 0);
        part.OffsetMin = start.Min + (end.Min - start.Min) * grows;
        part.OffsetMax = start.Max + (end.Max - start.Max) * grows;
    }

    (Vector2 Min, Vector2 Max) Adjust((Vector2 Min, Vector2 Max) now, Vector2 hor, Vector2 ver)
    {
        // Right and top distances are negated because they point inwards: left 10, right 20, top
        // 5, bottom 8 give min (10, 8) and max (-20, -5).
        var (min, max) = (new Vector2(hor.X, ver.Y), new Vector2(-hor.Y, -ver.X));
        if (isRelative)
            (min, max) = (min + now.Min, max + now.Max);
        if (ignoreHor)
            (min.X, max.X) = (now.Min.X, now.Max.X);
        if (ignoreVer)
            (min.Y, max.Y) = (now.Min.Y, now.Max.Y);
        return (min, max);
    }
}
