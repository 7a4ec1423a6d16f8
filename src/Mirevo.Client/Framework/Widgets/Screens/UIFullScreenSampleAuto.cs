namespace Mirevo.Client.Framework;

/// <summary>Lets what fills a screen of the design's shape cover this one, too.</summary>
public class UIFullScreenSampleAuto : Component
{
    [Optional] public RectNode? RectTra;

    /// <summary>Only once: each call makes it larger.</summary>
    public void Refresh()
    {
        if (RectTra == null)
            return;
        var wider = (float)Screen.Width / Screen.Height / (Canvas.DesignWidth / Canvas.DesignHeight);
        RectTra.LocalScale *= Math.Max(wider, 1 / wider);
    }

    protected override void HookWake() => Refresh();
}
