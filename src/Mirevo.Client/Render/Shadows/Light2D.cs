namespace Mirevo.Client.Render;

/// <summary>Lets the sun on its node throw flat shadows.</summary>
public class Light2D : Component
{
    public Color ShadowColor = new(0, 0, 0, .5f);

    uint _seenPlace;

    public Light? EngineLight => Get<Light>();

    /// <summary>It has moved since this was last false.</summary>
    public bool Dirty { get => _seenPlace != Node.Version; set => _seenPlace = value ? Node.Version - 1 : Node.Version; }

    protected override void HookEnable() => LightShadow2DManager.Instance.AddLight(this);

    protected override void HookDisable()
    {
        if (LightShadow2DManager.HasInstance)
            LightShadow2DManager.Instance.RemoveLight(this);
    }

    protected override void HookLateUpdate()
    {
        if (ReferenceEquals(LightShadow2DManager.Instance.MainLight, this))
            LightShadow2DManager.Instance.Update();
    }
}
