namespace Mirevo.Engine;

/// <summary>Caret, selection and the line under text that is still being composed.</summary>
sealed class InputMarks : Graphic
{
    const float BlinkTime = .5f, CaretWidth = 2;

    TextGraphic text = null!;
    (int From, int To) selection, composition;
    Color selectionColor;
    int caret;
    float shownSince;
    bool isHidden;

    /// <summary>Lies behind the letters, in the same place.</summary>
    public static InputMarks On(TextGraphic text)
    {
        var node = new RectNode("marks", text.Node.Parent) { Layer = text.Node.Layer };
        var marks = node.Add<InputMarks>();
        marks.text = text;
        node.Add<LayoutElement>().Ignore = true;
        node.SiblingIndex = text.Node.SiblingIndex;
        return marks;
    }

    public void Set(int newCaret, (int, int) newSelection, (int, int) newComposition, Color color)
    {
        (caret, selection, composition, selectionColor) = (newCaret, newSelection, newComposition, color);
        (shownSince, isHidden) = (Time.UnscaledNow, false);
        var (rect, model) = (RectNode, text.RectNode);
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (model.AnchorMin, model.AnchorMax, model.Pivot);
        (rect.SizeDelta, rect.AnchoredPosition) = (model.SizeDelta, model.AnchoredPosition);
        MarkVertices();
    }

    /// <summary>An input method opens its list beside the caret.</summary>
    public void TellPlace(RectNode field)
    {
        if (Canvas is not { } canvas)
            return;
        var (low, high) = (canvas.WorldToScreen(field.PointToWorld(new Vector3(field.Rect.Min, 0))),
            canvas.WorldToScreen(field.PointToWorld(new Vector3(field.Rect.Max, 0))));
        var place = canvas.WorldToScreen(text.Node.PointToWorld(new Vector3(text.PlaceOf(caret), 0)));
        Input.PlaceTyping(Rect.Between(low, high), place.X);
    }

    protected override void HookUpdate()
    {
        var hides = (int)((Time.UnscaledNow - shownSince) / BlinkTime) % 2 == 1;
        if (hides == isHidden)
            return;
        isHidden = hides;
        MarkVertices();
    }

    protected override void BuildMesh(VertexList mesh)
    {
        foreach (var line in text.Lines)
        {
            AddLine(mesh, line, selection, -text.FontSize * .28f, text.FontSize * 1.25f, selectionColor);
            AddLine(mesh, line, composition, -text.FontSize * .22f, 2, text.Color);
        }
        if (isHidden)
            return;
        var place = text.PlaceOf(caret);
        mesh.AddQuad(place + new Vector2(0, -text.FontSize * .22f), place + new Vector2(CaretWidth, text.FontSize), text.Color,
            Vector2.Zero, Vector2.One);
    }

    void AddLine(VertexList mesh, in TextLine line, (int From, int To) part, float bottom, float height, Color color)
    {
        var (from, to) = (Math.Max(part.From, line.First), Math.Min(part.To, line.End));
        if (from >= to)
            return;
        var (start, end) = (text.PlaceOf(from), text.PlaceOf(to));
        if (end.X <= start.X || end.Y != start.Y)
            end = start with { X = text.PlaceOf(to - 1).X + text.FontSize * .3f }; // it ends where the line does
        mesh.AddQuad(start + new Vector2(0, bottom), new Vector2(end.X, start.Y + bottom + height), color, Vector2.Zero, Vector2.One);
    }
}
