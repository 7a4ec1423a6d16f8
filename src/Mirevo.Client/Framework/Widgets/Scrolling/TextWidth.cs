namespace Mirevo.Client.Framework;

static class TextWidth
{
    /// <summary>Makes the control as wide as its text, at once.</summary>
    public static void FitWidth(this TextGraphic text) => text.RectNode.SetSize(Axis.Horizontal, text.PreferredWidth);
}
