namespace Mirevo.Engine;

/// <summary>The sun of a scene: shines along its node's forward axis.</summary>
public sealed class Light : Component
{
    static readonly List<Light> _all = [];

    [Authored] LightKind _kind;
    [Authored] Color _color = Color.White;
    [Authored] float _strength = 1;

    /// <summary>The first enabled sun.</summary>
    public static Light? Sun => _all.Find(static light => light._kind == LightKind.Sun);

    public LightKind Kind { get => _kind; set => _kind = value; }

    /// <summary>Linear; may exceed 1.</summary>
    public Color Color { get => _color; set => _color = value; }

    public float Strength { get => _strength; set => _strength = value; }

    protected override void HookEnable() => _all.Add(this);

    protected override void HookDisable() => _all.Remove(this);
}
