namespace Mirevo.Client.Framework;

/// <summary>Hides its node on some systems.</summary>
public class NodePlatformVisibility : Component
{
    /// <summary>The only ones where it is seen; with an entry here the other list does not count.</summary>
    public RuntimePlatform[] VisiblePlatforms = [];

    public RuntimePlatform[] InvisiblePlatforms = [];

    protected override void HookWake()
    {
        var here = RuntimePlatforms.Current;
        if (VisiblePlatforms.Length > 0 ? !VisiblePlatforms.Contains(here) : InvisiblePlatforms.Contains(here))
            Node.SetActive(false);
    }
}
