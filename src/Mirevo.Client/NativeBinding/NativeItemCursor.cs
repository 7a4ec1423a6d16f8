namespace Mirevo.Client.NativeBinding;

/// <summary>Enumerates a native vector or fixed array.</summary>
public abstract class NativeItemCursor<T> : NativeCursor<T>
{
    readonly INativeItems<T> collectionRef;

    private protected NativeItemCursor(object items) : base(((INativeItems<T>)items).Count) => collectionRef = (INativeItems<T>)items;

    private protected sealed override int Count => collectionRef.Count;

    private protected sealed override T Read(int index) => collectionRef.getitem(index);
}
