namespace Mirevo.Client.App;

/// <summary>Hides its node on certain systems.</summary>
public class NodePlatformVisibility : Component
{
    /// <summary>Only visible on these systems. If this isn't empty, the other list is ignored.</summary>
    public RuntimePlatform[] VisiblePlatforms = [];

    public RuntimePlatform[] InvisiblePlatforms = [];

    protected override void HookWake()
    {
        var here = RuntimePlatforms.Current;
        if (VisiblePlatforms.Length > 0 ? !VisiblePlatforms.Contains(here) : InvisiblePlatforms.Contains(here))
            Node.SetActive(false);
    }
}
