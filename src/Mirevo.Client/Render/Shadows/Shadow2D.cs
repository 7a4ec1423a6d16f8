namespace Mirevo.Client.Render;

/// <summary>A flat shadow on the ground, which lies across the Z axis of its node.</summary>
public abstract class Shadow2D : Component
{
    uint _seenPlace;

    /// <inheritdoc cref="Light2D.Dirty"/>
    public bool Dirty { get => _seenPlace != Node.Version; set => _seenPlace = value ? Node.Version - 1 : Node.Version; }

    public abstract void UpdateShadow(Light2D light);

    protected override void HookEnable() => LightShadow2DManager.Instance.AddShadow(this);

    protected override void HookDisable()
    {
        if (LightShadow2DManager.HasInstance)
            LightShadow2DManager.Instance.RemoveShadow(this);
    }
}
