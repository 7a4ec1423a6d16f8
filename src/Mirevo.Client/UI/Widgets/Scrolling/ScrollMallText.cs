namespace Mirevo.Client.UI;

/// <summary>An item name, which scrolls only if it is too wide.</summary>
public class ScrollMallText : FocusedText
{
    /// <summary>Maximum width. No limit if below 1.</summary>
    public int MaxSizeX;

    protected override float FocusWidth(float size) => MaxSizeX >= 1 ? MaxSizeX : size;

    protected override float WindowWidth(float textWidth)
    {
        var width = MaxSizeX >= 1 ? Math.Min(textWidth, MaxSizeX) : textWidth;
        Overstep = textWidth > width;
        return width;
    }
}
