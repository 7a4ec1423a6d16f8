namespace Mirevo.Client.UI;

static class TextWidth
{
    /// <summary>Sets the control's width to that of its text immediately.</summary>
    public static void FitWidth(this TextGraphic text) => text.RectNode.SetSize(Axis.Horizontal, text.PreferredWidth);
}
