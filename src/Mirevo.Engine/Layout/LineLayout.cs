/*
 * Shares the room of a node among children in a line; a subclass only names the axis of that line.
 * MeasureChildren adds sizes up along it and takes the largest across it. Apply then divides the
 * node's real size, with ApplyAlong for the line and ApplyAcross for the other axis. All of them
 * get a child's wishes from SizesOf, so measuring and placing agree, and PlaceInside decides
 * whether the child is resized or only moved.
 */
namespace Mirevo.Engine;

/// <summary>What rows and columns have in common: children one after the other along an axis.</summary>
public abstract class LineLayout : LayoutGroup
{
    [Authored] float _spacing;
    [Authored] Axes _controlSize = Axes.Both;
    [Authored] Axes _expand;

    private protected abstract Axis Along { get; }

    public float Spacing { get => _spacing; set => Set(ref _spacing, value); }

    /// <summary>Axes on which children get the size that suits them; on the others they keep theirs.</summary>
    public Axes ControlSize { get => _controlSize; set => Set(ref _controlSize, value); }

    /// <summary>Axes on which all children share the room that is left.</summary>
    public Axes Expand { get => _expand; set => Set(ref _expand, value); }

    protected override (float Min, float Preferred, float Flexible) MeasureChildren(Axis axis)
    {
        var (min, preferred, flexible) = (0f, 0f, 0f);
        foreach (var child in Placed)
        {
            var (childMin, childPreferred, childFlexible) = SizesOf(child, axis);
            if (axis == Along)
                (min, preferred, flexible) = (min + childMin, preferred + childPreferred, flexible + childFlexible);
            else
                (min, preferred, flexible) =
                    (Math.Max(min, childMin), Math.Max(preferred, childPreferred), Math.Max(flexible, childFlexible));
        }
        // Three children with spacing 10 have two gaps, so 20; Max keeps an empty line from
        // counting −1 gaps.
        var edges = Padding.Both(axis) + (axis == Along ? _spacing * Math.Max(0, Placed.Count - 1) : 0);
        // Flexible is a weight and not a length, so the edges are not added to it.
        return (min + edges, Math.Max(min, preferred) + edges, flexible);
    }

    protected internal override void Apply(Axis axis)
    {
        if (Placed.Count == 0)
            return;
        var room = RectNode.Size.Along(axis) - Padding.Both(axis);
        if (axis == Along)
            ApplyAlong(axis, room - _spacing * (Placed.Count - 1));
        else
            ApplyAcross(axis, room);
    }

    void ApplyAlong(Axis axis, float room)
    {
        var (min, preferred, flexible) = (0f, 0f, 0f);
        foreach (var child in Placed)
        {
            var sizes = SizesOf(child, axis);
            (min, preferred, flexible) = (min + sizes.Min, preferred + sizes.Preferred, flexible + sizes.Flexible);
        }
        // How far children grow from min to preferred: min 100, preferred 200 and room 150 give
        // .5. Below min it stays 0 and the children run over the edge. Equal sums give 1, which
        // avoids dividing by zero.
        var share = preferred > min ? Math.Clamp((room - min) / (preferred - min), 0, 1) : 1;
        var surplus = Math.Max(0, room - preferred);
        // Weights 1 and 2 with a surplus of 90 get 30 and 60.
        var perFlexible = flexible > 0 ? surplus / flexible : 0;
        // Flexible children use up the whole surplus, so alignment shifts the line only when there
        // are none.
        var at = Padding.Before(axis) + (flexible > 0 ? 0 : surplus * ChildAlign.Share(axis));
        foreach (var child in Placed)
        {
            var sizes = SizesOf(child, axis);
            var size = sizes.Min + (sizes.Preferred - sizes.Min) * share + sizes.Flexible * perFlexible;
            PlaceInside(child, axis, at, size);
            at += size + _spacing;
        }
    }

    void ApplyAcross(Axis axis, float room)
    {
        foreach (var child in Placed)
        {
            var (min, preferred, flexible) = SizesOf(child, axis);
            // Min wins even over the room, so a child may be larger than the space inside the
            // padding.
            var size = Math.Max(min, flexible > 0 ? room : Math.Min(room, preferred));
            PlaceInside(child, axis, Padding.Before(axis) + (room - size) * ChildAlign.Share(axis), size);
        }
    }

    /// <summary>A child that keeps its size lies in its space as the group aligns all.</summary>
    void PlaceInside(RectNode child, Axis axis, float at, float size)
    {
        if (_controlSize.Has(axis))
        {
            Place(child, axis, at, size);
            return;
        }
        // A child of 60 in a space of 100 moves by 20 when centered.
        var own = child.Size.Along(axis);
        Place(child, axis, at + (size - own) * ChildAlign.Share(axis), own);
    }

    (float Min, float Preferred, float Flexible) SizesOf(RectNode child, Axis axis)
    {
        // Expand gives a weight of at least 1; a child that asks for more keeps its larger weight.
        var flexible = _expand.Has(axis) ? 1f : 0;
        if (!_controlSize.Has(axis))
        {
            // Min and preferred are both the present size, so such a child's space never shrinks
            // below it.
            var own = child.Size.Along(axis);
            return (own, own, flexible);
        }
        return (Layout.Size(child, axis, LayoutMeasure.Min), Layout.Size(child, axis, LayoutMeasure.Preferred),
            Math.Max(flexible, Layout.Size(child, axis, LayoutMeasure.Flexible)));
    }
}
