namespace Mirevo.Client.Framework;

/// <summary>An object that is notified when it leaves its pool and when it returns.</summary>
public interface IPoolObject : IVersionObject
{
    void OnAlloc();

    void OnRecycle();
}
