namespace Mirevo.Client.Framework;

public class PoolObject : IPoolObject
{
    public uint PoolVersion { get; set; }

    public virtual void OnAlloc() { }

    public virtual void OnRecycle() { }
}
