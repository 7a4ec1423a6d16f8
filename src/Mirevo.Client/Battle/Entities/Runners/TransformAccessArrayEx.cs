namespace Mirevo.Client.Battle;

/// <summary>The nodes of a query's entities, in the same order. Only collected again when the query changes.</summary>
public sealed class TransformAccessArrayEx(Query group) : IDisposable
{
    readonly Query __group = group;
    NodeArray __value;
    uint __version;

    /// <summary>Use it right away: it is outdated after the next change of an entity.</summary>
    public static implicit operator NodeArray(TransformAccessArrayEx array)
    {
        array.Refresh();
        return array.__value;
    }

    public void Dispose() => __value.Dispose();

    void Refresh()
    {
        var version = __group.OrderVersion;
        if (__value.IsCreated && version == __version) return;
        __version = version;
        if (!__value.IsCreated) __value = new(Lifetime.Persistent);
        __value.Clear();
        foreach (var chunk in __group)
            foreach (var node in chunk.Objects<Node>()) __value.Add(node);
    }
}
