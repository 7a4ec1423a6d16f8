namespace Mirevo.Client.Framework;

/// <summary>A reference that becomes null when its object returns to the pool, and stays null when the object is reused.</summary>
public struct PoolObjectHandle<T> where T : class, IVersionObject
{
    T? _val;
    uint _version;

    public PoolObjectHandle(T? obj) => Set(obj);

    public readonly T? Value => HasValue ? _val : null;

    public readonly bool HasValue => _val != null && _val.PoolVersion == _version;

    public void Set(T? obj)
    {
        _val = obj;
        _version = obj?.PoolVersion ?? 0;
    }

    public static implicit operator PoolObjectHandle<T>(T? obj) => new(obj);

    public static implicit operator T?(PoolObjectHandle<T> handle) => handle.Value;
}
