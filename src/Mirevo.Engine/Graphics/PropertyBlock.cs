namespace Mirevo.Engine;

/// <summary>Values that replace those of the material for one renderer. Renderers copy it, so one block can serve many.</summary>
public sealed class PropertyBlock
{
    public bool IsEmpty => Values.Count == 0;

    internal ValueTable Values { get; } = new();

    public void Set(PropertyId id, float value) => Values.Set(id, new Vector4(value));
    public void Set(PropertyId id, Vector4 value) => Values.Set(id, value);
    public void Set(PropertyId id, Color value) => Values.Set(id, value.ToVector());

    /// <summary>Null gives the material's texture back its place.</summary>
    public void Set(PropertyId id, Texture? value) => Values.Set(id, value);

    public void Set(PropertyId id, ReadOnlySpan<float> values) => Values.Set(id, values);
    public void Set(PropertyId id, ReadOnlySpan<Vector4> values) => Values.Set(id, values);

    /// <summary>0 for what is not in the block.</summary>
    public Vector4 GetVector(PropertyId id) => Values.TryGet(id, out var value, out _) ? value : default;

    public float GetFloat(PropertyId id) => GetVector(id).X;
    public Color GetColor(PropertyId id) => Color.From(GetVector(id));
    public Texture? GetTexture(PropertyId id) => Values.TryGet(id, out _, out var thing) ? thing as Texture : null;

    public void Clear() => Values.Clear();
}
