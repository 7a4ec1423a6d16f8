using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>Reads where an element stands and how large it is.</summary>
static class Placing
{
    static readonly Dictionary<string, Vector2> _points = new()
    {
        ["tl"] = new(0, 1), ["t"] = new(.5f, 1), ["tr"] = new(1, 1),
        ["l"] = new(0, .5f), ["c"] = new(.5f, .5f), ["r"] = new(1, .5f),
        ["bl"] = new(0, 0), ["b"] = new(.5f, 0), ["br"] = new(1, 0),
    };

    static readonly Dictionary<string, Align> _aligns = new()
    {
        ["tl"] = Align.TopLeft, ["t"] = Align.Top, ["tr"] = Align.TopRight,
        ["l"] = Align.Left, ["c"] = Align.Center, ["r"] = Align.Right,
        ["bl"] = Align.BottomLeft, ["b"] = Align.Bottom, ["br"] = Align.BottomRight,
    };

    public static Align ReadAlign(string text, TemplateElement place)
        => _aligns.TryGetValue(text, out var align)
            ? align : throw place.Fault("UI161", $"'{text}' is none of {string.Join(' ', _aligns.Keys)}");

    /// <summary>An object of the 3D world: "place", "turn" in degrees and "scale".</summary>
    public static void Apply(TemplateElement element, Node node)
    {
        if (element.Take("place") is { } place)
            node.LocalPosition = new Vector3(FieldValues.Numbers(place, 3, element));
        if (element.Take("turn") is { } turn)
            node.LocalAngles = new Vector3(FieldValues.Numbers(turn, 3, element));
        if (element.Take("scale") is { } scale)
            node.LocalScale = new Vector3(FieldValues.Numbers(scale, 1, element)[0]);
    }

    /// <param name="isLaidOut">A layout group places the element: its size is only what it asks for.</param>
    public static void Apply(TemplateElement element, RectNode rect, bool isLaidOut)
    {
        if (element.TakeFlag("free") && isLaidOut)
        {
            rect.GetOrAdd<LayoutElement>().Ignore = true;
            isLaidOut = false;
        }
        var own = rect.Get<Image>()?.Sprite?.Size;
        var size = element.Take("size") is { } written ? new Vector2(FieldValues.Numbers(written, 2, element)) : own;
        var (at, fill, dock) = (element.Take("at"), element.Take("fill"), element.Take("dock"));
        if ((at is null ? 0 : 1) + (fill is null ? 0 : 1) + (dock is null ? 0 : 1) > 1)
            throw element.Fault("UI163", "only one of 'at', 'fill' and 'dock' can say where this element stands");
        if (isLaidOut)
        {
            if (size is { } asked && element.Attributes.ContainsKey("size"))
                Ask(rect, preferred: asked);
            if ((at ?? fill ?? dock) is not null)
                throw element.Fault("UI162",
                    "a row, column or grid places this element: only 'size', 'min', 'pref' and 'flex' matter here");
        }
        else if (fill is not null)
        {
            var edges = FieldValues.Numbers(fill, 4, element);
            rect.Fill(edges[0], edges[3], edges[2], edges[1]);
        }
        else if (dock is not null)
            Dock(element, rect, dock);
        else if (at is null && size is null && !element.Attributes.ContainsKey("fit"))
            rect.Fill();
        else
        {
            var (point, offset) = ReadPoint(at ?? "c", element);
            (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.AnchoredPosition) = (point, point, point, offset);
            rect.SizeDelta = size ?? new Vector2(100);
        }
        if (element.Take("pivot") is { } pivot)
            MovePivot(rect, new Vector2(FieldValues.Numbers(pivot, 2, element)));
        if (element.Take("min") is { } min)
            Ask(rect, min: new Vector2(FieldValues.Numbers(min, 2, element)));
        if (element.Take("pref") is { } preferred)
            Ask(rect, preferred: new Vector2(FieldValues.Numbers(preferred, 2, element)));
        if (element.Take("flex") is { } flexible)
            Ask(rect, flexible: new Vector2(FieldValues.Numbers(flexible, 2, element)));
        if (element.Take("fit") is { } fit)
        {
            var fitter = rect.GetOrAdd<SizeFitter>();
            if (fit.Contains('w'))
                fitter.Width = Fit.Preferred;
            if (fit.Contains('h'))
                fitter.Height = Fit.Preferred;
        }
        if (element.Take("scale") is { } scale)
            rect.LocalScale = new Vector3(FieldValues.Numbers(scale, 1, element)[0]);
        if (element.TakeFlag("flip"))
            rect.LocalScale *= new Vector3(-1, 1, 1); // looks to the other side
        if (element.Take("turn") is { } turn)
            rect.LocalAngles = new Vector3(0, 0, FieldValues.Numbers(turn, 1, element)[0]);
    }

    /// <summary>"tr -20,-16": the point of the parent that the same point of the element hangs on, and the distance from it.</summary>
    static (Vector2 Point, Vector2 Offset) ReadPoint(string text, TemplateElement element)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words is not [var name, ..] || !_points.TryGetValue(name, out var point))
            throw element.Fault("UI161", $"'{text}' should begin with one of {string.Join(' ', _points.Keys)}");
        return (point, words.Length > 1 ? new Vector2(FieldValues.Numbers(words[1], 2, element)) : Vector2.Zero);
    }

    /// <summary>"t 60": a strip along the upper edge. "t 60 20": one that lies 20 below it.</summary>
    static void Dock(TemplateElement element, RectNode rect, string text)
    {
        if (text.Split(' ') is not [var edge, var thickness, .. { Length: <= 1 } distance])
            throw element.Fault("UI161", $"'{text}' should be an edge, a thickness and perhaps the distance from the edge: \"t 60 20\"");
        var size = FieldValues.Numbers(thickness, 1, element)[0];
        var inset = distance is [var written] ? FieldValues.Numbers(written, 1, element)[0] : 0;
        rect.Fill();
        rect.SetInset(edge switch
        {
            "t" => Edge.Top,
            "b" => Edge.Bottom,
            "l" => Edge.Left,
            "r" => Edge.Right,
            _ => throw element.Fault("UI161", $"'{edge}' is none of t b l r"),
        }, inset, size);
    }

    /// <summary>The rectangle stays where it is.</summary>
    static void MovePivot(RectNode rect, Vector2 pivot)
    {
        var (min, max) = (rect.OffsetMin, rect.OffsetMax);
        rect.Pivot = pivot;
        (rect.OffsetMin, rect.OffsetMax) = (min, max);
    }

    static void Ask(RectNode rect, Vector2? min = null, Vector2? preferred = null, Vector2? flexible = null)
    {
        var element = rect.GetOrAdd<LayoutElement>();
        if (min is { } least)
            (element.MinWidth, element.MinHeight) = (least.X, least.Y);
        if (preferred is { } wanted)
            (element.PreferredWidth, element.PreferredHeight) = (wanted.X, wanted.Y);
        if (flexible is { } share)
            (element.FlexibleWidth, element.FlexibleHeight) = (share.X, share.Y);
    }
}
