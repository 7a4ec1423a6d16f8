namespace Mirevo.Client.Framework;

/// <summary>The nodes of a query's entities, in the same order. Only collected again when the query changes.</summary>
public sealed class TransformAccessArrayEx(Query group) : IDisposable
{
    readonly Query _group = group;
    NodeArray _value;
    uint _version;

    /// <summary>Use it right away: it is outdated after the next change of an entity.</summary>
    public static implicit operator NodeArray(TransformAccessArrayEx array)
    {
        array.Refresh();
        return array._value;
    }

    public void Dispose() => _value.Dispose();

    void Refresh()
    {
        var version = _group.OrderVersion;
        if (_value.IsCreated && version == _version)
            return;
        _version = version;
        if (!_value.IsCreated)
            _value = new(Lifetime.Persistent);
        _value.Clear();
        foreach (var chunk in _group)
            foreach (var node in chunk.Objects<Node>())
                _value.Add(node);
    }
}
