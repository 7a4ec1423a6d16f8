namespace Mirevo.Client.Framework;

/// <summary>Knows all pools, so they can be emptied between battles. Pools can be created on any thread.</summary>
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
