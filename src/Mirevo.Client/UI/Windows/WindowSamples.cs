namespace Mirevo.Client.UI;

/// <summary>
/// Sample data for windows that are shown on their own. Derive a class beside the windows of a feature: it is found automatically.
/// </summary>
public abstract class WindowSamples
{
    /// <summary>Who plays with one in samples. The first one is the player.</summary>
    public static readonly string[] People = ["Marlow", "Pim", "Odette", "Rusk", "Tilda", "Bran", "Ivo", "Sela"];

    /// <summary>What opens each window. A second sample of the same window is "window-sample".</summary>
    public abstract Dictionary<string, Action> All { get; }

    protected static string LongText =>
        string.Join(' ', Text("Common_TimeOut"), Text("NetExp_0"), Text("Common_NotYet"), Text("Common_TimeOut"), Text("NetExp_0"));

    protected static string Text(string key) => Localization.GetText(key);

    protected static RectNode Canvas()
    {
        var root = new RectNode("canvas") { Layer = Layers.UI };
        root.Add<Canvas>();
        return root;
    }

    /// <summary>A control for tips to point at.</summary>
    protected static RectNode Control(float x, float y)
    {
        var control = new RectNode("control", Canvas()) { AnchoredPosition = new Vector2(x, y), SizeDelta = new Vector2(80) };
        control.Add<Image>().SetSpriteDynamic("icon_gift");
        return control;
    }
}
