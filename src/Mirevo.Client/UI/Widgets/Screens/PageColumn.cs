namespace Mirevo.Client.UI;

/// <summary>Keeps the parts of a page together in its middle, where a very wide window would draw them apart.</summary>
public class PageColumn : Component
{
    /// <summary>The widest that it becomes. On narrower windows it fills its parent.</summary>
    public float Most;

    protected override void HookEnable() => Fit();

    protected override void HookRectChanged() => Fit();

    void Fit()
    {
        if (Node.Parent is not RectNode page)
            return;
        var spare = Math.Max(0, (page.Rect.Width - Most) / 2);
        if (RectNode.OffsetMin.X != spare)
            RectNode.Fill(spare, 0, spare, 0);
    }
}
