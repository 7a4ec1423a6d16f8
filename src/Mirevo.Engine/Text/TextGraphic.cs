namespace Mirevo.Engine;

/// <summary>What all texts on canvases have in common. Equal values cost nothing, so lists may fill their rows again and again.</summary>
public abstract class TextGraphic : Graphic
{
    static readonly TextLayout _scratch = new();

    [Authored] string _content = "", _font = "";
    [Authored] float _fontSize = 20, _lineSpacing = 1;
    [Authored] FontStyle _fontStyle;
    [Authored] Align _align;
    [Authored] bool _wrap = true, _richText = true, _bestFit;
    [Authored] VerticalOverflow _verticalOverflow = VerticalOverflow.Overflow;
    [Authored] float _bestFitMin = 14, _bestFitMax = 40;

    readonly TextLayout _layout = new();
    Font? _foundFont;
    float? _preferredWidth;

    public string Content
    {
        get => _content;
        set => Set(ref _content, value ?? "");
    }

    public Font Font
    {
        get => _foundFont ??= Font.Named(_font);
        set
        {
            _foundFont = value;
            Set(ref _font, value.Name);
        }
    }

    public float FontSize { get => _fontSize; set => Set(ref _fontSize, value); }
    public FontStyle FontStyle { get => _fontStyle; set => Set(ref _fontStyle, value); }
    public Align Align { get => _align; set => Set(ref _align, value); }

    /// <summary>Whether lines end at the edge of the rectangle.</summary>
    public bool Wrap { get => _wrap; set => Set(ref _wrap, value); }

    public VerticalOverflow VerticalOverflow { get => _verticalOverflow; set => Set(ref _verticalOverflow, value); }

    /// <summary>Distance of lines as a share of the font's own.</summary>
    public float LineSpacing { get => _lineSpacing; set => Set(ref _lineSpacing, value); }

    /// <summary>Reads the tags b, i, size and color.</summary>
    public bool RichText { get => _richText; set => Set(ref _richText, value); }

    /// <summary>Takes the largest size between <see cref="BestFitMin"/> and <see cref="BestFitMax"/> that fits the rectangle.</summary>
    public bool BestFit { get => _bestFit; set => Set(ref _bestFit, value); }

    public float BestFitMin { get => _bestFitMin; set => Set(ref _bestFitMin, value); }
    public float BestFitMax { get => _bestFitMax; set => Set(ref _bestFitMax, value); }

    /// <summary>All of it on one line.</summary>
    public float PreferredWidth
    {
        get
        {
            if (_preferredWidth is { } known)
                return known;
            _layout.Arrange(_content, Format(_fontSize), float.PositiveInfinity);
            _preferredWidth = MathF.Ceiling(_layout.Size.X * 4) / 4; // so that rounding never breaks what just fits
            return _preferredWidth.Value;
        }
    }

    /// <summary>At the width that it has now.</summary>
    public float PreferredHeight
    {
        get
        {
            _layout.Arrange(_content, Format(_fontSize), _wrap ? RectNode.Size.X : float.PositiveInfinity);
            return _layout.Size.Y;
        }
    }

    /// <summary>As they are broken now; each knows its first character.</summary>
    public ReadOnlySpan<TextLine> Lines
    {
        get
        {
            Arrange();
            return _layout.Lines;
        }
    }

    private protected virtual bool WritesFromRight => false;

    /// <summary>Size of some text in this control's look. Needs no canvas and no active node.</summary>
    public Vector2 Measure(string text, float width = float.PositiveInfinity)
    {
        _scratch.Arrange(text, Format(_fontSize), width);
        return _scratch.Size;
    }

    /// <summary>How some text would break in this control's look. Good until the next measuring.</summary>
    public ReadOnlySpan<TextLine> LinesOf(string text, float width)
    {
        _scratch.Arrange(text, Format(_fontSize), width);
        return _scratch.Lines;
    }

    /// <summary>Where a character begins, in the control's own space: the left end of its base line.</summary>
    public Vector2 PlaceOf(int index)
    {
        Arrange();
        var rect = RectNode.Rect;
        var top = rect.Top - (rect.Height - _layout.Size.Y) * _align.Share(Axis.Vertical);
        foreach (var line in _layout.Lines)
        {
            if (index >= line.End && !IsLast(line))
                continue;
            var left = rect.X + (rect.Width - line.Width) * _align.Share(Axis.Horizontal);
            var x = index < line.End
                ? _layout.Letters[index].X
                : line.End > line.First ? _layout.Letters[line.End - 1].X + _layout.Letters[line.End - 1].Advance : 0;
            return new Vector2(left + x, top - line.Baseline);
        }
        return new Vector2(rect.X, top);
    }

    /// <summary>The character boundary that is nearest to a point of the control's own space.</summary>
    public int IndexAt(Vector2 point)
    {
        Arrange();
        var rect = RectNode.Rect;
        var down = rect.Top - (rect.Height - _layout.Size.Y) * _align.Share(Axis.Vertical) - point.Y;
        foreach (var line in _layout.Lines)
        {
            if (down > line.Top + line.Height && !IsLast(line))
                continue;
            var x = point.X - rect.X - (rect.Width - line.Width) * _align.Share(Axis.Horizontal);
            for (var i = line.First; i < line.End; i++)
                if (_layout.Letters[i].Kind != LetterKind.Hidden && x < _layout.Letters[i].X + _layout.Letters[i].Advance / 2)
                    return i;
            return line.End > line.First && _content[line.End - 1] == '\n' ? line.End - 1 : line.End;
        }
        return _content.Length;
    }

    public override float LayoutSize(Axis axis, LayoutMeasure measure) => measure switch
    {
        LayoutMeasure.Preferred => axis == Axis.Horizontal ? PreferredWidth : PreferredHeight,
        LayoutMeasure.Min => 0,
        _ => -1,
    };

    protected override void BuildMesh(VertexList mesh)
    {
        if (_content.Length == 0)
            return;
        Arrange();
        TextMesh.Add(mesh, _layout, RectNode.Rect, _align, _bestFit ? VerticalOverflow.Overflow : _verticalOverflow);
    }

    private protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _preferredWidth = null;
        MarkVertices();
        MarkLayout();
    }

    /// <summary>Behind a break at the very end there is one more, without letters.</summary>
    bool IsLast(in TextLine line) => line == _layout.Lines[^1];

    void Arrange()
    {
        var (room, height) = (RectNode.Size.X, RectNode.Size.Y);
        var width = _wrap ? room : float.PositiveInfinity;
        if (!_bestFit)
        {
            _layout.Arrange(_content, Format(_fontSize), width);
            return;
        }
        var (small, large) = ((int)_bestFitMin, (int)Math.Max(_bestFitMin, _bestFitMax));
        while (small < large)
        {
            var size = (small + large + 1) / 2;
            _layout.Arrange(_content, Format(size), width);
            if (_layout.Size.X <= room + .01f && _layout.Size.Y <= height + .01f)
                small = size;
            else
                large = size - 1;
        }
        _layout.Arrange(_content, Format(small), width);
    }

    TextFormat Format(float size) => new(Font, size, _fontStyle, _lineSpacing, _richText, WritesFromRight, Color);
}
