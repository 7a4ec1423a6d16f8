namespace Mirevo.Client.Framework;

/// <summary>Every pool ever made, to empty them all between battles. Pools may be made on any thread.</summary>
public static class ObjectPoolManager
{
    static readonly List<IObjectPool> _poolList = [];

    public static void AddPool(IObjectPool pool)
    {
        lock (_poolList)
            _poolList.Add(pool);
    }

    public static void Clear()
    {
        lock (_poolList)
            foreach (var pool in _poolList)
                pool.Clear();
    }
}
