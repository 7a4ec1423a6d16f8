namespace Mirevo.Client.Framework;

public static class PoolObjectExt
{
    /// <param name="pool">Uses the type's default pool if null.</param>
    public static void RecycleToObjectPool<T>(this T? obj, ObjectPool<T>? pool = null) where T : class, new() =>
        (pool ?? ObjectPool<T>.Default).Recycle(obj);
}
