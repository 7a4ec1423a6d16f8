namespace Mirevo.Client.Framework;

public static class PoolObjectExt
{
    /// <param name="pool">The default pool of the type when none is given.</param>
    public static void RecycleToObjectPool<T>(this T? obj, ObjectPool<T>? pool = null) where T : class, new() =>
        (pool ?? ObjectPool<T>.Default).Recycle(obj);
}
