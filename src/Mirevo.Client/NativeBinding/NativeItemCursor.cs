namespace Mirevo.Client.NativeBinding;

/// <summary>Walks a vector or a fixed array.</summary>
public abstract class NativeItemCursor<T> : NativeCursor<T>
{
    readonly INativeItems<T> collectionRef;

    private protected NativeItemCursor(object items) : base(((INativeItems<T>)items).Count) => collectionRef = (INativeItems<T>)items;

    private protected sealed override int Count => collectionRef.Count;

    private protected sealed override T Read(int index) => collectionRef.getitem(index);
}
