using System.Collections;

namespace Mirevo.Client.NativeBinding;

/// <summary>Walks a vector or fixed array. It notices a changed count, not changed elements, and never disposes what it walks.</summary>
public abstract class NativeCursor<TItems, T> : IEnumerator<T>
{
    readonly INativeItems<T> collectionRef;
    readonly int currentSize;
    int currentIndex = -1;
    T? currentObject;
    bool onObject;

    private protected NativeCursor(TItems items)
    {
        collectionRef = (INativeItems<T>)items!;
        currentSize = collectionRef.Count;
    }

    public T Current => currentIndex == -1 ? throw new InvalidOperationException("Enumeration not started.")
        : currentIndex > currentSize - 1 ? throw new InvalidOperationException("Enumeration finished.")
        : onObject ? currentObject! : throw new InvalidOperationException("Collection modified.");

    object IEnumerator.Current => Current!;

    public bool MoveNext()
    {
        var size = collectionRef.Count;
        if (size == currentSize && currentIndex + 1 < size)
        {
            currentObject = collectionRef.getitem(++currentIndex);
            return onObject = true;
        }
        if (size == currentSize) currentIndex = currentSize;
        return onObject = false;
    }

    public void Reset()
    {
        Dispose();
        if (collectionRef.Count != currentSize) throw new InvalidOperationException("Collection modified.");
    }

    public void Dispose()
    {
        currentIndex = -1;
        onObject = false;
    }
}
