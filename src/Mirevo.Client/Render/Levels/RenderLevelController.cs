namespace Mirevo.Client.Render;

/// <summary>Shows other parts of a template with each graphics quality. Looks at it whenever it is shown.</summary>
public class RenderLevelController : Component
{
    /// <summary>What the parts are arranged for.</summary>
    public RenderLevel RenderLevel;

    /// <summary>Shows the parts of both with either.</summary>
    public bool MiddleAsHighLevel;

    public List<Node> HighObjs = [], MiddleObjs = [], LowObjs = [];

    protected override void HookEnable()
    {
        var level = RenderLevelManager.Instance.CurLevel;
        if (level == RenderLevel)
            return;
        RenderLevel = level;
        if (level > RenderLevel.High)
            return;
        Show(HighObjs, level == RenderLevel.High || level == RenderLevel.Middle && MiddleAsHighLevel);
        Show(MiddleObjs, level == RenderLevel.Middle || level == RenderLevel.High && MiddleAsHighLevel);
        Show(LowObjs, level == RenderLevel.Low);
    }

    static void Show(List<Node> parts, bool isShown)
    {
        foreach (var part in parts)
            part.SetActive(isShown);
    }
}
