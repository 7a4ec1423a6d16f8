namespace Mirevo.Desktop;

/// <summary>Finds texts on the screen that are hard to read.</summary>
static class TextCheck
{
    /// <summary>Letters may overlap an edge by this many design pixels, because of borders and rounding.</summary>
    const float Tolerance = 3;

    /// <summary>Height of letters above and below the baseline, relative to the font size.</summary>
    const float Ascent = .74f, Descent = .2f;

    /// <summary>How a text's own tags look when they are treated as a player's words.</summary>
    static readonly string _shownTag = Util.Verbatim("<color=");

    static readonly List<HitResult> _hits = [];

    sealed record Written(TextGraphic Text, Rect Letters, Rect Seen)
    {
        public string Name => $"'{Text.Content}' ({Text.Node.Path})";
    }

    public static List<string> Run()
    {
        var texts = Scenes.Roots.SelectMany(root => root.GetAllBelow<TextGraphic>())
            .Where(text => text.IsActive && text.Content != "").ToArray();
        var seen = new List<Written>();
        foreach (var text in texts)
            if (Measure(text) is { } written)
                seen.Add(written);
        DropCovered(seen);

        var faults = new List<string>();
        foreach (var written in seen)
        {
            if (LeavesScreen(written))
                faults.Add($"The edge of the window cuts {written.Name}.");
            else if (LeavesBackground(written))
                faults.Add($"Too long for its background: {written.Name}.");
            else if (IsTruncated(written.Text))
                faults.Add($"Lines are missing: {written.Name}.");
            else if (written.Text.Content.Contains(_shownTag))
                faults.Add($"Players see the tags of {written.Name}: give them to the text as Markup.");
        }
        for (var i = 0; i < seen.Count; i++)
            for (var j = 0; j < i; j++)
                if (Shrunk(seen[i].Seen).Overlaps(Shrunk(seen[j].Seen)))
                    faults.Add($"{seen[i].Name} lies over {seen[j].Name}.");
        return faults;
    }

    static Written? Measure(TextGraphic text)
    {
        if (text.Canvas is not { } canvas)
            return null;
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        var (area, share) = (text.RectNode.Rect, text.Align.Share(Axis.Horizontal));
        foreach (var line in text.Lines)
        {
            if (line.Width <= 0)
                continue;
            var start = new Vector2(area.X + (area.Width - line.Width) * share, text.PlaceOf(line.First).Y);
            min = Vector2.Min(min, start - new Vector2(0, Descent * text.FontSize));
            max = Vector2.Max(max, start + new Vector2(line.Width, Ascent * text.FontSize));
        }
        if (min.X > max.X)
            return null;
        var letters = Rect.Between(min, max);
        var seen = Eyes.SeenOf(text.RectNode, letters);
        return seen.Width < 1 || seen.Height < 1 ? null : new Written(text, Eyes.PlaceOn(canvas, text.RectNode, letters), seen);
    }

    /// <summary>
    /// Removes texts behind an open window. Makes everything respond to hits for a moment, to find out what covers a text.
    /// </summary>
    static void DropCovered(List<Written> seen)
    {
        var quiet = Scenes.Roots.SelectMany(root => root.GetAllBelow<Graphic>()).Where(graphic => !graphic.HitTarget).ToArray();
        foreach (var graphic in quiet)
            graphic.HitTarget = true;
        seen.RemoveAll(IsCovered);
        foreach (var graphic in quiet)
            graphic.HitTarget = false;
    }

    static bool IsCovered(Written written)
    {
        var middle = written.Seen.Center;
        EventSystem.RaycastAll(middle, _hits);
        foreach (var hit in _hits)
        {
            if (ReferenceEquals(hit.Node, written.Text.Node))
                return false;
            if (hit.Node?.Get<RawImage>() is { Color.A: > .5f, Texture: not null })
                return true;
            if (hit.Node?.Get<Image>() is { Color.A: > .5f } image
                && image.CoverageAt(hit.Node.PointToLocal(hit.Canvas!.ScreenToWorld(middle)).AsVector2()) > .5f)
                return true;
        }
        return false;
    }

    static bool LeavesScreen(Written written) => written.Text.GetAbove<RectClip>() == null && !Holds(Eyes.Whole, written.Letters);

    /// <summary>Whether a label extends beyond its button or panel.</summary>
    static bool LeavesBackground(Written written)
    {
        var (text, canvas) = (written.Text, written.Text.Canvas!);
        for (var above = text.Node.Parent; above != null; above = above.Parent)
        {
            if (above.Get<RectClip>() != null || above.Get<Canvas>() != null)
                return false; // scrolling texts are clipped on purpose
            if (above is not RectNode node || above.Get<Image>() is not { Color.A: > 0 })
                continue;
            var background = Eyes.PlaceOn(canvas, node, node.Rect);
            return Holds(background, Eyes.PlaceOn(canvas, text.RectNode, text.RectNode.Rect)) && !Holds(background, written.Letters);
        }
        return false;
    }

    static bool IsTruncated(TextGraphic text)
        => text.VerticalOverflow == VerticalOverflow.Truncate && !text.BestFit && text.Lines.Length > 1
        && text.PreferredHeight > text.RectNode.Size.Y + Tolerance;

    static bool Holds(Rect outer, Rect inner)
    {
        var room = outer.Shrunk(-Tolerance * Canvas.ScreenScale);
        return inner.X >= room.X && inner.Y >= room.Y && inner.Right <= room.Right && inner.Top <= room.Top;
    }

    static Rect Shrunk(Rect letters) =>
        letters.Shrunk(Math.Min(Tolerance * Canvas.ScreenScale, Math.Min(letters.Width, letters.Height) / 3));
}
