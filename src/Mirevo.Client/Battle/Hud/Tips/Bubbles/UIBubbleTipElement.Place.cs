namespace Mirevo.Client.Battle;

public abstract partial class UIBubbleTipElement
{
    /// <summary>So often a bubble tries the other side before it stays where it doesn't fit.</summary>
    const int Tries = 2;

    /// <summary>How far a bubble may move away from a button among others, and in how many steps.</summary>
    const int Step = 40, Steps = 7;

    /// <summary>Such a part of another button may be hidden before the bubble takes a step.</summary>
    const float Tolerance = .1f;

    RectNode? _parentRect;
    Vector2 _offsetPos;

    public void AdaptionUIPos(AdaptionDir dir, int repeatCount)
    {
        if (dir == AdaptionDir.None || ViewData is not { } data || _parentRect is not { } parent)
            return;
        var target = InParent(data.FindTargetPos());
        var half = Body.Size / 2;
        var away = half + Padding + data.FindTargetReach(parent) + (data.IsFollow ? Vector2.Zero : data.OffsetPos.AsVector2());
        var place = target + dir switch
        {
            AdaptionDir.Top => new Vector2(0, away.Y),
            AdaptionDir.Left => new Vector2(-away.X, 0),
            AdaptionDir.Right => new Vector2(away.X, 0),
            _ => new Vector2(0, -away.Y),
        };
        if (repeatCount < Tries)
        {
            var room = parent.Size / 2 - half;
            var isBeside = dir is AdaptionDir.Left or AdaptionDir.Right;
            if (isBeside ? MathF.Abs(place.X) > room.X : MathF.Abs(place.Y) > room.Y)
            {
                AdaptionUIPos(Opposite(dir), repeatCount + 1);
                return;
            }
            place = isBeside
                ? place with { Y = Inside(place.Y, room.Y, Padding.Y) } : place with { X = Inside(place.X, room.X, Padding.X) };
        }
        Window.Position = parent.PointToWorld(new Vector3(place, 0));
    }

    /// <summary>Moves away from the button until the bubble hides hardly any other.</summary>
    void KeepOffControls(BubbleTipViewData data)
    {
        var nearest = _parentRect!.PointToLocal(Window.Position);
        var step = MathF.Sign(nearest.Y - InParent(data.FindTargetPos()).Y) * new Vector3(0, Step, 0);
        var (best, least) = (Window.Position, float.MaxValue);
        for (var steps = 0; steps < Steps; steps++)
        {
            Window.Position = _parentRect.PointToWorld(nearest + steps * step);
            if (CoveredControls.Below(Body) + steps * Tolerance is var harm && harm < least)
                (best, least) = (Window.Position, harm);
        }
        Window.Position = best;
    }

    static AdaptionDir Opposite(AdaptionDir dir) => dir switch
    {
        AdaptionDir.Top => AdaptionDir.Base,
        AdaptionDir.Left => AdaptionDir.Right,
        AdaptionDir.Right => AdaptionDir.Left,
        _ => AdaptionDir.Top,
    };

    static float Inside(float place, float room, float padding) => MathF.Abs(place) <= room ? place : MathF.CopySign(room - padding, place);

    /// <summary>A bubble that follows keeps its distance if it was told its side; otherwise it lies on the target.</summary>
    void KeepDistance(BubbleTipViewData data) => _offsetPos = data.OverrideDir == AdaptionDir.None
        ? Vector2.Zero : _parentRect!.PointToLocal(Window.Position).AsVector2() - InParent(data.FindTargetPos());

    void Follow(BubbleTipViewData data)
    {
        if (_parentRect is { } parent)
            Window.Position = parent.PointToWorld(new Vector3(InParent(data.FindTargetPos()) + _offsetPos + data.OffsetPos.AsVector2(), 0));
    }

    /// <param name="pixel">From the bottom left of the screen.</param>
    Vector2 InParent(Vector2 pixel) =>
        _parentRect!.GetAbove<Canvas>() is { } canvas ? _parentRect.PointToLocal(canvas.ScreenToWorld(pixel)).AsVector2() : pixel;
}
