namespace Mirevo.Client.Render;

/// <summary>Keeps a ribbon as wide as its node is large.</summary>
public abstract class WidthScaler : Component
{
    /// <summary>At size 1; 0 takes it from the ribbon as it is.</summary>
    public float DefaultWidth;

    float _currentScale = 1;
    uint _seenPlace;

    protected abstract float Width { get; set; }

    protected abstract float? ScaleNow { get; }

    /// <returns>Whether it has changed.</returns>
    public bool RefreshCurrentScale()
    {
        if (ScaleNow is not { } scale || scale == _currentScale)
            return false;
        _currentScale = scale;
        return true;
    }

    protected override void HookWake()
    {
        RefreshCurrentScale();
        if (DefaultWidth == 0 && _currentScale != 0)
            DefaultWidth = Width / _currentScale;
        Width = DefaultWidth * _currentScale;
    }

    protected override void HookLateUpdate()
    {
        if (Node.Version == _seenPlace)
            return;
        _seenPlace = Node.Version;
        if (RefreshCurrentScale())
            Width = DefaultWidth * _currentScale;
    }
}
