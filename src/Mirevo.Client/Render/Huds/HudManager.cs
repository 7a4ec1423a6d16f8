namespace Mirevo.Client.Render;

/// <summary>Turns everything above the figures to the camera of the battle.</summary>
public static class HudManager
{
    static readonly HashSet<IHud> _hudSets = [];
    static Node? _cameraNode;

    /// <summary>Null outside of battles.</summary>
    public static Node? CameraNode
    {
        get => _cameraNode;
        set
        {
            if (ReferenceEquals(value, _cameraNode))
                return;
            _cameraNode = value;
            RefreshHudDir();
        }
    }

    public static void Add(IHud hud)
    {
        _hudSets.Add(hud);
        Turn(hud);
    }

    /// <summary>Needed for what comes new from a pool and turns as a whole: pools place such objects after they have woken.</summary>
    public static void Turn(IHud hud)
    {
        if (_cameraNode != null)
            hud.RefreshDirection(_cameraNode);
    }

    public static void Remove(IHud hud) => _hudSets.Remove(hud);

    public static void RefreshHudDir()
    {
        if (_cameraNode == null)
            return;
        foreach (var hud in _hudSets)
            hud.RefreshDirection(_cameraNode);
    }
}
