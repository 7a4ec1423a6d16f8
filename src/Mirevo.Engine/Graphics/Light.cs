namespace Mirevo.Engine;

/// <summary>The sun of a scene: shines along its node's forward axis.</summary>
public sealed class Light : Component
{
    static readonly List<Light> all = [];

    [Authored] LightKind kind;
    [Authored] Color color = Color.White;
    [Authored] float strength = 1;

    /// <summary>The first enabled sun.</summary>
    public static Light? Sun => all.Find(static light => light.kind == LightKind.Sun);

    public LightKind Kind { get => kind; set => kind = value; }

    /// <summary>Linear; may exceed 1.</summary>
    public Color Color { get => color; set => color = value; }

    public float Strength { get => strength; set => strength = value; }

    protected override void HookEnable() => all.Add(this);

    protected override void HookDisable() => all.Remove(this);
}
