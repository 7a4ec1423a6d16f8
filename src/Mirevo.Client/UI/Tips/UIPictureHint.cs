namespace Mirevo.Client.UI;

/// <summary>
/// Says what a button with a picture but no caption does, as long as a mouse rests on it. The text has the key "Hint_" with the name of the
/// button, or else with that of its picture; without such a text the picture speaks for itself. If a caption isn't enough, the key is "Help_"
/// with the name of the button.
/// </summary>
[ResourceConfig("UI/Templates/Common/UIPictureHint"), AutoCreateSingleton]
[Until(Stay.Login)]
public class UIPictureHint : UIPopupBesideTip<UIPictureHint>
{
    const string Key = "Hint_", MoreKey = "Help_";

    /// <summary>The best first.</summary>
    static readonly eTipsPos[] _sides = [eTipsPos.Auto, eTipsPos.Above, eTipsPos.Below, eTipsPos.Left, eTipsPos.Right];

    public Text Msg;

    RectNode? _target;

    /// <param name="pointed">What the mouse rests on.</param>
    public static void Explain(Node? pointed)
    {
        if (pointed?.GetAbove<Button>() is { Node: RectNode button }
            && (HasCaption(button) ? Find(MoreKey + button.Name) : TextOf(button)) is { } text)
            Instance?.Show(button, text);
    }

    protected override void OnInitialize() => FindPanel("Body");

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
        PlaceBeside(target, _sides.MinBy(side =>
        {
            PlaceBeside(target, side);
            return (Reading.IsBelow(traRoot), CoveredControls.Below(traRoot));
        }));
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
