namespace Mirevo.Client.UI;

/// <summary>Scales something designed for the standard aspect ratio to cover any screen.</summary>
public class UIFullScreenSampleAuto : Component
{
    [Optional] public RectNode? RectTra;

    /// <summary>Call only once, because every call scales it up.</summary>
    public void Refresh()
    {
        if (RectTra == null)
            return;
        var wider = (float)Screen.Width / Screen.Height / (Canvas.DesignWidth / Canvas.DesignHeight);
        RectTra.LocalScale *= Math.Max(wider, 1 / wider);
    }

    protected override void HookWake() => Refresh();
}
