namespace Mirevo.Engine;

/// <summary>Caret, selection and the line under text that is still being composed.</summary>
sealed class InputMarks : Graphic
{
    const float BlinkTime = .5f, CaretWidth = 2;

    TextGraphic _text = null!;
    (int From, int To) _selection, _composition;
    Color _selectionColor;
    int _caret;
    double _shownSince;
    bool _isHidden;

    /// <summary>Lies behind the letters, in the same place.</summary>
    public static InputMarks On(TextGraphic text)
    {
        var node = new RectNode("marks", text.Node.Parent) { Layer = text.Node.Layer };
        var marks = node.Add<InputMarks>();
        marks._text = text;
        node.Add<LayoutElement>().Ignore = true;
        node.SiblingIndex = text.Node.SiblingIndex;
        return marks;
    }

    public void Set(int newCaret, (int, int) newSelection, (int, int) newComposition, Color color)
    {
        (_caret, _selection, _composition, _selectionColor) = (newCaret, newSelection, newComposition, color);
        (_shownSince, _isHidden) = (Time.UnscaledNow, false);
        var (rect, model) = (RectNode, _text.RectNode);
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
        var place = canvas.WorldToScreen(_text.Node.PointToWorld(new Vector3(_text.PlaceOf(_caret), 0)));
        Input.PlaceTyping(Rect.Between(low, high), place.X);
    }

    protected override void HookUpdate()
    {
        var hides = (int)((Time.UnscaledNow - _shownSince) / BlinkTime) % 2 == 1;
        if (hides == _isHidden)
            return;
        _isHidden = hides;
        MarkVertices();
    }

    protected override void BuildMesh(VertexList mesh)
    {
        foreach (var line in _text.Lines)
        {
            AddLine(mesh, line, _selection, -_text.FontSize * .28f, _text.FontSize * 1.25f, _selectionColor);
            AddLine(mesh, line, _composition, -_text.FontSize * .22f, 2, _text.Color);
        }
        if (_isHidden)
            return;
        var place = _text.PlaceOf(_caret);
        mesh.AddQuad(place + new Vector2(0, -_text.FontSize * .22f), place + new Vector2(CaretWidth, _text.FontSize), _text.Color,
            Vector2.Zero, Vector2.One);
    }

    void AddLine(VertexList mesh, in TextLine line, (int From, int To) part, float bottom, float height, Color color)
    {
        var (from, to) = (Math.Max(part.From, line.First), Math.Min(part.To, line.End));
        if (from >= to)
            return;
        var (start, end) = (_text.PlaceOf(from), _text.PlaceOf(to));
        if (end.X <= start.X || end.Y != start.Y)
            end = start with { X = _text.PlaceOf(to - 1).X + _text.FontSize * .3f }; // it ends where the line does
        mesh.AddQuad(start + new Vector2(0, bottom), new Vector2(end.X, start.Y + bottom + height), color, Vector2.Zero, Vector2.One);
    }
}
