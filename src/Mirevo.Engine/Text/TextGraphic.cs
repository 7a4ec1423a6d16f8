namespace Mirevo.Engine;

/// <summary>What all texts on canvases have in common. Equal values cost nothing, so lists may fill their rows again and again.</summary>
public abstract class TextGraphic : Graphic
{
    static readonly TextLayout scratch = new();

    [Authored] string content = "", font = "";
    [Authored] float fontSize = 20, lineSpacing = 1;
    [Authored] FontStyle fontStyle;
    [Authored] Align align;
    [Authored] bool wrap = true, richText = true, bestFit;
    [Authored] VerticalOverflow verticalOverflow = VerticalOverflow.Overflow;
    [Authored] float bestFitMin = 14, bestFitMax = 40;

    readonly TextLayout layout = new();
    Font? foundFont;
    float? preferredWidth;

    public string Content
    {
        get => content;
        set => Set(ref content, value ?? "");
    }

    public Font Font
    {
        get => foundFont ??= Font.Named(font);
        set
        {
            foundFont = value;
            Set(ref font, value.Name);
        }
    }

    public float FontSize { get => fontSize; set => Set(ref fontSize, value); }
    public FontStyle FontStyle { get => fontStyle; set => Set(ref fontStyle, value); }
    public Align Align { get => align; set => Set(ref align, value); }

    /// <summary>Whether lines end at the edge of the rectangle.</summary>
    public bool Wrap { get => wrap; set => Set(ref wrap, value); }

    public VerticalOverflow VerticalOverflow { get => verticalOverflow; set => Set(ref verticalOverflow, value); }

    /// <summary>Distance of lines as a share of the font's own.</summary>
    public float LineSpacing { get => lineSpacing; set => Set(ref lineSpacing, value); }

    /// <summary>Reads the tags b, i, size and color.</summary>
    public bool RichText { get => richText; set => Set(ref richText, value); }

    /// <summary>Takes the largest size between <see cref="BestFitMin"/> and <see cref="BestFitMax"/> that fits the rectangle.</summary>
    public bool BestFit { get => bestFit; set => Set(ref bestFit, value); }

    public float BestFitMin { get => bestFitMin; set => Set(ref bestFitMin, value); }
    public float BestFitMax { get => bestFitMax; set => Set(ref bestFitMax, value); }

    /// <summary>All of it on one line.</summary>
    public float PreferredWidth
    {
        get
        {
            if (preferredWidth is { } known)
                return known;
            layout.Arrange(content, Format(fontSize), float.PositiveInfinity);
            preferredWidth = MathF.Ceiling(layout.Size.X * 4) / 4; // so that rounding never breaks what just fits
            return preferredWidth.Value;
        }
    }

    /// <summary>At the width that it has now.</summary>
    public float PreferredHeight
    {
        get
        {
            layout.Arrange(content, Format(fontSize), wrap ? RectNode.Size.X : float.PositiveInfinity);
            return layout.Size.Y;
        }
    }

    /// <summary>As they are broken now; each knows its first character.</summary>
    public ReadOnlySpan<TextLine> Lines
    {
        get
        {
            Arrange();
            return layout.Lines;
        }
    }

    private protected virtual bool WritesFromRight => false;

    /// <summary>Size of some text in this control's look. Needs no canvas and no active node.</summary>
    public Vector2 Measure(string text, float width = float.PositiveInfinity)
    {
        scratch.Arrange(text, Format(fontSize), width);
        return scratch.Size;
    }

    /// <summary>How some text would break in this control's look. Good until the next measuring.</summary>
    public ReadOnlySpan<TextLine> LinesOf(string text, float width)
    {
        scratch.Arrange(text, Format(fontSize), width);
        return scratch.Lines;
    }

    /// <summary>Where a character begins, in the control's own space: the left end of its base line.</summary>
    public Vector2 PlaceOf(int index)
    {
        Arrange();
        var rect = RectNode.Rect;
        var top = rect.Top - (rect.Height - layout.Size.Y) * align.Share(Axis.Vertical);
        foreach (var line in layout.Lines)
        {
            if (index >= line.End && line.End < content.Length || index > line.End)
                continue;
            var left = rect.X + (rect.Width - line.Width) * align.Share(Axis.Horizontal);
            var x = index < line.End
                ? layout.Letters[index].X
                : line.End > line.First ? layout.Letters[line.End - 1].X + layout.Letters[line.End - 1].Advance : 0;
            return new Vector2(left + x, top - line.Baseline);
        }
        return new Vector2(rect.X, top);
    }

    /// <summary>The character boundary that is nearest to a point of the control's own space.</summary>
    public int IndexAt(Vector2 point)
    {
        Arrange();
        var rect = RectNode.Rect;
        var down = rect.Top - (rect.Height - layout.Size.Y) * align.Share(Axis.Vertical) - point.Y;
        foreach (var line in layout.Lines)
        {
            if (down > line.Top + line.Height && line.End < content.Length)
                continue;
            var x = point.X - rect.X - (rect.Width - line.Width) * align.Share(Axis.Horizontal);
            for (var i = line.First; i < line.End; i++)
                if (layout.Letters[i].Kind != LetterKind.Hidden && x < layout.Letters[i].X + layout.Letters[i].Advance / 2)
                    return i;
            return line.End > line.First && content[line.End - 1] == '\n' ? line.End - 1 : line.End;
        }
        return content.Length;
    }

    public override float LayoutSize(Axis axis, LayoutMeasure measure) => measure switch
    {
        LayoutMeasure.Preferred => axis == Axis.Horizontal ? PreferredWidth : PreferredHeight,
        LayoutMeasure.Min => 0,
        _ => -1,
    };

    protected override void BuildMesh(VertexList mesh)
    {
        if (content.Length == 0)
            return;
        Arrange();
        TextMesh.Add(mesh, layout, RectNode.Rect, align, bestFit ? VerticalOverflow.Overflow : verticalOverflow);
    }

    private protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        preferredWidth = null;
        MarkVertices();
        MarkLayout();
    }

    void Arrange()
    {
        var (room, height) = (RectNode.Size.X, RectNode.Size.Y);
        var width = wrap ? room : float.PositiveInfinity;
        if (!bestFit)
        {
            layout.Arrange(content, Format(fontSize), width);
            return;
        }
        var (small, large) = ((int)bestFitMin, (int)Math.Max(bestFitMin, bestFitMax));
        while (small < large)
        {
            var size = (small + large + 1) / 2;
            layout.Arrange(content, Format(size), width);
            if (layout.Size.X <= room + .01f && layout.Size.Y <= height + .01f)
                small = size;
            else
                large = size - 1;
        }
        layout.Arrange(content, Format(small), width);
    }

    TextFormat Format(float size) => new(Font, size, fontStyle, lineSpacing, richText, WritesFromRight, Color);
}
