/*
 * Keeps an enum value together with a record whose class MetaType derives from that value. SetType
 * replaces the record when the value changes. For saving, OnBeforeSerialize writes the record to
 * _v, and OnAfterDeserialize rebuilds it from there.
 */
namespace Mirevo.Client.Framework;

/// <summary>Contains a record whose class depends on an enum value.</summary>
[Authored]
public abstract class SerializableEnumMeta
{
    [NotAuthored] public object? Meta;

    /// <summary>The record as text, for saving.</summary>
    [Authored] string? _v;

    public abstract Type TypeKey { get; }

    public abstract int TypeIntVal { get; set; }

    public abstract Type? MetaType { get; }

    public void SetType(int t)
    {
        if (t == TypeIntVal && Meta != null)
            return;
        // Has to precede ResetMeta, which picks the class through MetaType and thus from the new
        // value.
        TypeIntVal = t;
        ResetMeta();
    }

    public virtual void ResetMeta() => Meta = TypeFactory.CreateInstance(MetaType);

    public virtual void OnBeforeSerialize() => _v = Meta == null ? null : RecordJson.Write(Meta);

    public virtual void OnAfterDeserialize()
    {
        // The enum value must already be loaded, because it decides the class.
        Meta = StoredMeta.Restore(Meta, MetaType, _v);
        _v = null;
    }
}

public abstract class SerializableEnumMeta<T> : SerializableEnumMeta where T : struct, Enum
{
    public T Type;

    public override Type TypeKey => typeof(T);

    public override int TypeIntVal { get => Convert.ToInt32(Type); set => Type = (T)Enum.ToObject(typeof(T), value); }

    public override Type? MetaType => GetMetaType(Type);

    public abstract Type? GetMetaType(T type);
}
