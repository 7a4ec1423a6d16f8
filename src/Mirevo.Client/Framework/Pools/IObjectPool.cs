namespace Mirevo.Client.Framework;

public interface IObjectPool
{
    void Clear();

    object AllocObject();

    void RecycleObject(object? obj);
}
