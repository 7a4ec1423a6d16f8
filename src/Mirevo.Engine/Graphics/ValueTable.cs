namespace Mirevo.Engine;

/// <summary>Values for programs by number of their name: up to four floats, a texture, or an array.</summary>
sealed class ValueTable
{
    PropertyId[] _ids = new PropertyId[4];
    (Vector4 Number, object? Thing)[] _values = new (Vector4, object?)[4];
    int _count;

    public int Count => _count;

    /// <summary>Rises with every change.</summary>
    public int Version { get; private set; }

    /// <summary>All that are no textures or arrays.</summary>
    public IEnumerable<(PropertyId Id, Vector4 Number)> Numbers
    {
        get
        {
            for (var i = 0; i < _count; i++)
                if (_values[i].Thing == null)
                    yield return (_ids[i], _values[i].Number);
        }
    }

    public bool TryGet(PropertyId id, out Vector4 number, out object? thing)
    {
        var index = _ids.AsSpan(0, _count).IndexOf(id);
        (number, thing) = index < 0 ? default : _values[index];
        return index >= 0;
    }

    public void Set(PropertyId id, Vector4 number) => Place(id) = (number, null);

    /// <summary>Null removes the value.</summary>
    public void Set(PropertyId id, Texture? texture)
    {
        if (texture is null)
            Remove(id);
        else
            Place(id) = (default, texture);
    }

    public void Set(PropertyId id, ReadOnlySpan<float> numbers) => Copy(id, numbers);

    public void Set(PropertyId id, ReadOnlySpan<Vector4> vectors) => Copy(id, vectors);

    /// <summary>An array of another length replaces the old one; one of the same length is written over.</summary>
    void Copy<T>(PropertyId id, ReadOnlySpan<T> items)
    {
        ref var place = ref Place(id);
        if (place.Thing is T[] known && known.Length == items.Length)
            items.CopyTo(known);
        else
            place = (default, items.ToArray());
    }

    public void Remove(PropertyId id)
    {
        var index = _ids.AsSpan(0, _count).IndexOf(id);
        if (index < 0)
            return;
        Version++;
        _count--;
        (_ids[index], _values[index]) = (_ids[_count], _values[_count]);
        _values[_count] = default;
    }

    public void Clear()
    {
        Version++;
        Array.Clear(_values, 0, _count);
        _count = 0;
    }

    /// <summary>Takes over all values of another table; those that only this one has stay.</summary>
    public void AddAll(ValueTable other)
    {
        for (var i = 0; i < other._count; i++)
        {
            var (number, thing) = other._values[i];
            if (thing is float[] floats)
                Copy<float>(other._ids[i], floats);
            else if (thing is Vector4[] vectors)
                Copy<Vector4>(other._ids[i], vectors);
            else
                Place(other._ids[i]) = (number, thing);
        }
    }

    ref (Vector4 Number, object? Thing) Place(PropertyId id)
    {
        Version++;
        var index = _ids.AsSpan(0, _count).IndexOf(id);
        if (index >= 0)
            return ref _values[index];
        if (_count == _ids.Length)
        {
            Array.Resize(ref _ids, 2 * _count);
            Array.Resize(ref _values, 2 * _count);
        }
        _ids[_count] = id;
        return ref _values[_count++];
    }
}
