namespace Mirevo.Client.Framework;

/// <summary>Contains a record whose class depends on a type. Both are saved.</summary>
[Authored]
public class SerializableMeta
{
    [NotAuthored] public Type? Type;
    [NotAuthored] public object? Meta;

    /// <summary>Name of the type and the record as text, for saving.</summary>
    [Authored] string? _t;
    [Authored] string? _v;

    public string? TypeString => _t;

    public Type? TypeKey => GetType().GetFirstAttr<SerializableMetaAttribute>(inherit: true)?.TypeKey;

    public Type? MetaType => GetMetaType(Type);

    public virtual Type? GetMetaType(Type? type) => MetaHelper.GetResMetaType(type);

    public virtual void SetType(Type? t)
    {
        if (t == Type)
            return;
        Type = t;
        ResetMeta();
    }

    /// <summary>Creates a new record and copies the fields it shares with the old one.</summary>
    public virtual void ResetMeta() =>
        Meta = MetaType == null
            ? null : RecordJson.Read(Meta == null ? null : RecordJson.Write(Meta), MetaType) ?? TypeFactory.CreateInstance(MetaType);

    public virtual void OnBeforeSerialize()
    {
        _t = Type?.Name;
        _v = Type == null || Meta == null ? null : RecordJson.Write(Meta);
    }

    public virtual void OnAfterDeserialize()
    {
        Type = TypeFactory.GetTypeByName(_t);
        Meta = StoredMeta.Restore(Meta, MetaType, _v);
        _t = _v = null;
    }
}
