namespace Mirevo.Client.Tests.Framework;

public class ObjectPoolTests
{
    [Fact]
    public void LastReturnedComesFirst()
    {
        var pool = new ObjectPool<Coin>();
        var (a, b) = (pool.Alloc(), pool.Alloc());
        pool.RecycleList(new List<Coin> { a, b });
        pool.Recycle(null);
        Assert.Same(b, pool.Alloc());
        Assert.Same(a, pool.Alloc());
        Assert.Equal("alloc recycle alloc", string.Join(' ', a.Calls));
        for (var i = 0; i < 65; i++)
        {
            pool.Recycle(new Coin());
            Assert.Equal(i < 16 ? 16 : i < 64 ? 64 : 128, pool.Room);
        }
        ObjectPoolManager.Clear();
        Assert.Equal(0, pool.FreeCount);
    }

    [Fact]
    public void BusyPoolMakesAndDropsInsteadOfWaiting()
    {
        var pool = new ObjectPool<Shared>();
        ObjectPool<Shared>.ThreadSafe = true;
        pool.Recycle(new Shared());
        lock (pool)
        {
            var other = new Thread(() => pool.Recycle(pool.Alloc()));
            other.Start();
            Assert.True(other.Join(TimeSpan.FromSeconds(60)));
        }
        Assert.Equal(1, pool.FreeCount);
    }

    [Fact]
    public void HandleNoticesThatItsObjectWentBack()
    {
        var pool = new ObjectPool<Coin>();
        var coin = pool.Alloc();
        PoolObjectHandle<Coin> handle = coin;
        Assert.Same(coin, handle.Value);
        pool.Recycle(coin);
        Assert.Same(coin, pool.Alloc());
        Assert.False(handle.HasValue);
        Assert.Null(handle.Value);
    }

    class Shared;

    class Coin : PoolObject
    {
        public readonly List<string> Calls = [];
        public override void OnAlloc() => Calls.Add("alloc");
        public override void OnRecycle() => Calls.Add("recycle");
    }
}
