namespace Mirevo.Desktop;

/// <summary>Finds what a player can see: ignores anything hidden, transparent, clipped or outside the window.</summary>
static class Eyes
{
    const string CopyMark = "(Clone)";
    const float Faintest = .05f;

    static readonly List<HitResult> _hits = [];

    public static Rect Whole => new(0, 0, Screen.Width, Screen.Height);

    /// <param name="sought">
    /// A name ("BtnBuy"), a name below others ("UIMail/BtnDelete") or, where nothing has that name, a complete text ("Play now"). Empty
    /// finds every text.
    /// </param>
    public static Sight[] Find(string sought)
    {
        var found = new List<Sight>();
        if (sought != "")
            Look(node => IsNamed(node, sought), found);
        if (found.Count == 0)
            Look(node => OwnText(node) is { Length: > 0 } text && (sought == "" || text == sought), found);
        return [.. found];
    }

    static void Look(Func<Node, bool> matches, List<Sight> found)
    {
        foreach (var root in Scenes.Roots)
            LookBelow(root);

        void LookBelow(Node node)
        {
            if (!node.ActiveInTree)
                return;
            if (matches(node) && PlaceOf(node) is { Width: > 0, Height: > 0 } place)
                found.Add(Describe(node, place));
            foreach (var child in node.Children)
                LookBelow(child);
        }
    }

    static bool IsNamed(Node? node, ReadOnlySpan<char> path)
    {
        var slash = path.LastIndexOf('/');
        if (node == null || !NameOf(node).SequenceEqual(path[(slash + 1)..]))
            return false;
        if (slash < 0)
            return true;
        for (var above = node.Parent; above != null; above = above.Parent)
            if (IsNamed(above, path[..slash]))
                return true;
        return false;
    }

    /// <summary>Figures of a match bear their whole keys: of these the last part.</summary>
    static ReadOnlySpan<char> NameOf(Node node)
    {
        var name = node.Name.AsSpan(node.Name.LastIndexOf('/') + 1);
        return name.EndsWith(CopyMark) ? name[..^CopyMark.Length] : name;
    }

    static Sight Describe(Node node, Rect place)
    {
        var isFree = true;
        if (node is RectNode)
        {
            EventSystem.RaycastAll(place.Center, _hits);
            isFree = _hits.Count > 0 && _hits[0].Node is { } top && (top.IsSelfOrBelow(node) || node.IsSelfOrBelow(top));
        }
        return new Sight(node.Path, TextIn(node) ?? "", place.X, place.Y, place.Width, place.Height, isFree,
            node.GetAbove<Selectable>()?.IsInteractable() ?? true);
    }

    static string? TextIn(Node node)
    {
        if (OwnText(node) is { } own)
            return own;
        foreach (var child in node.Children)
            if (child.ActiveInTree && TextIn(child) is { } found)
                return found;
        return null;
    }

    static string? OwnText(Node node) => node.Get<InputField>()?.Text ?? node.Get<TextGraphic>()?.Content ?? node.Get<SdfText3D>()?.Content;

    /// <summary>Visible area in window pixels; empty if nothing is visible.</summary>
    static Rect PlaceOf(Node node) => node is RectNode rect ? SeenOf(rect, rect.Rect) : PlaceInWorld(node).Clipped(Whole);

    /// <summary>The visible part of an area of a control.</summary>
    public static Rect SeenOf(RectNode node, Rect part)
    {
        if (node.GetAbove<Canvas>() is not { } canvas)
            return default;
        var (place, alpha) = (PlaceOn(canvas, node, part), 1f);
        for (Node? above = node; above != null; above = above.Parent)
        {
            if (above.Get<Canvas>() is { Enabled: false })
                return default;
            if (above.Get<CanvasGroup>() is { Enabled: true } group)
                alpha *= group.Alpha;
            if (above.Get<RectClip>() is { Enabled: true } && above is RectNode clip)
                place = place.Clipped(PlaceOn(canvas, clip, clip.Rect));
        }
        return alpha < Faintest ? default : place.Clipped(Whole);
    }

    public static Rect PlaceOn(Canvas canvas, RectNode node, Rect part)
    {
        var (a, b) = (ToScreen(part.Min), ToScreen(part.Max));
        return Rect.Between(Vector2.Min(a, b), Vector2.Max(a, b));

        Vector2 ToScreen(Vector2 corner) => canvas.WorldToScreen(node.PointToWorld(new Vector3(corner, 0)));
    }

    /// <summary>For figures and cells of the board: a few pixels around the centre.</summary>
    static Rect PlaceInWorld(Node node)
    {
        if (Camera.Main is not { } camera || node.GetBelow<Renderer>() is not { } renderer)
            return default;
        var middle = camera.WorldToScreen(renderer.Bounds.Center);
        return middle.Z < 0 ? default : Rect.Around(new Vector2(middle.X, middle.Y), new Vector2(2));
    }
}
