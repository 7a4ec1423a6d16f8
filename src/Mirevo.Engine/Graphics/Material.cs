namespace Mirevo.Engine;

/// <summary>Values for a shader. Whoever makes one destroys it; a destroyed one draws nothing.</summary>
public sealed class Material : EngineObject
{
    static readonly PropertyId _mainTexture = "_MainTex", _mainTransform = "_MainTex_ST", _color = "_Color";

    Shader _shader;
    int _queue = -1;

    public Material(Shader shader)
    {
        _shader = shader;
        Name = shader.Name;
    }

    /// <summary>A copy with values of its own.</summary>
    public Material(Material source) : this(source._shader) => CopyFrom(source);

    /// <summary>All values stay when it changes, also those that the new program does not read.</summary>
    public Shader Shader
    {
        get => _shader;
        set => _shader = value ?? throw new ArgumentNullException(nameof(value), $"Material {Name} needs a shader.");
    }

    /// <summary>Place in the order of drawing; −1 takes the shader's.</summary>
    public int Queue { get => _queue < 0 ? _shader.Queue : _queue; set => _queue = value; }

    public Texture? Texture { get => GetTexture(_mainTexture); set => Set(_mainTexture, value); }

    public Color Color { get => GetColor(_color); set => Set(_color, value); }

    /// <summary>Shift of the main texture, in shares of it.</summary>
    public Vector2 TextureOffset
    {
        get
        {
            var transform = GetVector(_mainTransform);
            return new Vector2(transform.Z, transform.W);
        }
        set => Set(_mainTransform, GetVector(_mainTransform) with { Z = value.X, W = value.Y });
    }

    internal ValueTable Values { get; } = new();

    /// <summary>Asks the program, not what was set here.</summary>
    public bool Has(PropertyId id) => _shader.Has(id);

    public void Set(PropertyId id, float value) => Values.Set(id, new Vector4(value));
    public void Set(PropertyId id, Vector4 value) => Values.Set(id, value);
    public void Set(PropertyId id, Color value) => Values.Set(id, value.ToVector());
    public void Set(PropertyId id, Texture? value) => Values.Set(id, value);
    public void Set(PropertyId id, ReadOnlySpan<float> values) => Values.Set(id, values);
    public void Set(PropertyId id, ReadOnlySpan<Vector4> values) => Values.Set(id, values);

    /// <summary>A keyword is a value of the program that is 1 or 0.</summary>
    public void SetKeyword(string keyword, bool on) => Set(keyword, on ? 1f : 0f);

    public bool HasKeyword(string keyword) => GetFloat(keyword) > 0;

    /// <summary>What was set, else what the shader begins with.</summary>
    public Vector4 GetVector(PropertyId id) => Values.TryGet(id, out var value, out _) ? value : _shader.FirstValue(id);

    public float GetFloat(PropertyId id) => GetVector(id).X;
    public Color GetColor(PropertyId id) => Color.From(GetVector(id));
    public Texture? GetTexture(PropertyId id) => Values.TryGet(id, out _, out var thing) ? thing as Texture : null;

    /// <summary>Becomes like another material, shader and all. Values that the other one lacks are gone.</summary>
    public void CopyFrom(Material source)
    {
        if (ReferenceEquals(source, this))
            return;
        (_shader, _queue) = (source._shader, source._queue);
        Values.Clear();
        Values.AddAll(source.Values);
    }
}
