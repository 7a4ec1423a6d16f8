namespace Mirevo.Engine;

/// <summary>Fades, locks or frees everything on its node and below.</summary>
public sealed class CanvasGroup : Component
{
    [Authored] float _alpha = 1;
    [Authored] bool _interactable = true, _blocksHits = true, _ignoreParentGroups;

    /// <summary>0 is not drawn, but still takes presses as long as <see cref="BlocksHits"/> is on.</summary>
    public float Alpha { get => _alpha; set => _alpha = Math.Clamp(value, 0, 1); }

    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value)
                return;
            _interactable = value;
            TellControls();
        }
    }

    public bool BlocksHits { get => _blocksHits; set => _blocksHits = value; }

    /// <summary>Groups above have no say in anything here.</summary>
    public bool IgnoreParentGroups
    {
        get => _ignoreParentGroups;
        set
        {
            if (_ignoreParentGroups == value)
                return;
            _ignoreParentGroups = value;
            TellControls();
        }
    }

    /// <summary>Whether all groups that hold a node let it be used.</summary>
    internal static bool Allows(Node node)
    {
        for (var above = node; above is not null; above = above.Parent)
        {
            if (above.Get<CanvasGroup>() is not { Enabled: true } group)
                continue;
            if (!group._interactable)
                return false;
            if (group._ignoreParentGroups)
                return true;
        }
        return true;
    }

    /// <summary>How much all groups that hold a node leave of it.</summary>
    internal static float AlphaOf(Node node)
    {
        var alpha = 1f;
        for (var above = node; above is not null; above = above.Parent)
        {
            if (above.Get<CanvasGroup>() is not { Enabled: true } group)
                continue;
            alpha *= group._alpha;
            if (group._ignoreParentGroups)
                break;
        }
        return alpha;
    }

    protected override void HookEnable() => Changed();

    protected override void HookDisable() => Changed();

    void Changed()
    {
        Node.TouchTree();
        if (!_interactable)
            TellControls();
    }

    void TellControls()
    {
        if (!Node.ActiveInTree)
            return;
        foreach (var control in Node.GetAllBelow<Selectable>())
            control.Refresh();
    }
}
