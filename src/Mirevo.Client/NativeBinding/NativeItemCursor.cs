/*
 * Remembers the container's count at the start, then asks it again for count and element at each
 * step, so elements replaced meanwhile are seen.
 */
namespace Mirevo.Client.NativeBinding;

/// <summary>Enumerates a native vector or fixed array.</summary>
public abstract class NativeItemCursor<T> : NativeCursor<T>
{
    readonly INativeItems<T> _collectionRef;

    private protected NativeItemCursor(object items) : base(((INativeItems<T>)items).Count) => _collectionRef = (INativeItems<T>)items;

    private protected sealed override int Count => _collectionRef.Count;

    private protected sealed override T Read(int index) => _collectionRef.getitem(index);
}
