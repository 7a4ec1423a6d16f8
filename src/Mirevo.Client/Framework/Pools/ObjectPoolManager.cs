namespace Mirevo.Client.Framework;

/// <summary>Every pool ever made, to empty them all between battles.</summary>
public static class ObjectPoolManager
{
    static readonly List<IObjectPool> _poolList = [];

    public static void AddPool(IObjectPool pool) => _poolList.Add(pool);

    public static void Clear()
    {
        foreach (var pool in _poolList)
            pool.Clear();
    }
}
