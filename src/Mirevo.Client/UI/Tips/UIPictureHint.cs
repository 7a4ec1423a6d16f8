namespace Mirevo.Client.UI;

/// <summary>
/// Says what a button with a picture but no caption does, as long as a mouse rests on it. The text has the key "Hint_" with the name of the
/// button, or else with that of its picture; without such a text the picture speaks for itself. If a caption isn't enough, the key is "Help_"
/// with the name of the button.
/// </summary>
[ResourceConfig("UI/Templates/Common/UIPictureHint"), AutoCreateSingleton]
[Until(Stay.Login)]
public class UIPictureHint : UIMenu<UIPictureHint>
{
    const string Key = "Hint_", MoreKey = "Help_";

    /// <summary>From the button, as others are often not far, and from the edges of the screen.</summary>
    const float Distance = 8;

    /// <summary>
    /// The best first: above the button, as others are often beside it, or below. The hint has its own middle over that of the button, or
    /// begins or ends there. If all that hides something, it is beside the button.
    /// </summary>
    static readonly Vector2[] _places = [new(0, 1), new(0, -1), new(1, 1), new(-1, 1), new(1, -1), new(-1, -1), new(-1, 0), new(1, 0)];

    public RectNode Body;
    public Text Msg;

    RectNode? _target;

    /// <param name="pointed">What the mouse rests on.</param>
    public static void Explain(Node? pointed)
    {
        if (pointed?.GetAbove<Button>() is { Node: RectNode button }
            && (HasCaption(button) ? Find(MoreKey + button.Name) : TextOf(button)) is { } text)
            Instance?.Show(button, text);
    }

    /// <summary>It goes with the mouse, with any press, and with the picture.</summary>
    protected override void HookUpdate()
    {
        if (_target is not { IsDestroyed: false, ActiveInTree: true } target || Input.AnythingHeld
            || !PressOutside.Covers(target, Input.Pointer))
            Node.SetActive(false);
    }

    void Show(RectNode target, string text)
    {
        _target = target;
        Node.SetActive(true);
        Msg.Content = text;
        Layout.Now(Body);
        var (best, least) = (Vector2.Zero, float.MaxValue);
        foreach (var place in _places)
        {
            if (!Place(place))
                continue;
            var harm = CoveredControls.Below(Body) + (Reading.IsBelow(Body) ? 1 : 0); // what is read counts like a button
            if (harm < least)
                (best, least) = (place, harm);
            if (least == 0)
                return;
        }
        Place(best);
    }

    /// <param name="place">One of <see cref="_places"/>. Within the screen, whatever it says.</param>
    /// <returns>False if there the hint lies on its own button.</returns>
    bool Place(Vector2 place)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        _target!.GetWorldCorners(corners);
        var button = Rect.Between(RectNode.PointToLocal(corners[0]).AsVector2(), RectNode.PointToLocal(corners[2]).AsVector2());
        var (half, screen) = (Body.Size / 2, RectNode.Rect);
        var reach = half + new Vector2(Distance);
        var way = button.Size / 2 + reach;
        if (place.Y != 0)
            way.X = half.X;
        Body.AnchoredPosition = Vector2.Clamp(button.Center + place * way, screen.Min + reach, screen.Max - reach);
        var gap = Vector2.Abs(Body.AnchoredPosition - button.Center) - half - button.Size / 2;
        return gap.X > 0 || gap.Y > 0;
    }

    static string? Find(string key) => Localization.GetTextSimple(key, out var text) ? text : null;

    static string? TextOf(Node node)
    {
        if (Find(Key + node.Name) is { } own)
            return own;
        if (node.Get<Image>() is { Sprite: { } sprite } && Find(Key + sprite.Name) is { } text)
            return text;
        foreach (var child in node.Children)
            if (child.ActiveSelf && TextOf(child) is { } found)
                return found;
        return null;
    }

    /// <summary>A number or a sign doesn't say much.</summary>
    static bool HasCaption(Node node)
    {
        if (node.Get<TextGraphic>() is { } text && text.Content.Any(char.IsLetter))
            return true;
        foreach (var child in node.Children)
            if (child.ActiveSelf && HasCaption(child))
                return true;
        return false;
    }
}
