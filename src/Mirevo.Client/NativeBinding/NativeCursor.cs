using System.Collections;

namespace Mirevo.Client.NativeBinding;

/// <summary>Enumerates a native container. Only notices changes of the count, not of the elements. Never disposes the container.</summary>
public abstract class NativeCursor<T> : IEnumerator<T>
{
    readonly int currentSize;
    int currentIndex = -1;
    T? currentObject;
    bool onObject;

    private protected NativeCursor(int size) => currentSize = size;

    public T Current => currentIndex == -1 ? throw new InvalidOperationException("Enumeration not started.")
        : currentIndex > currentSize - 1 ? throw new InvalidOperationException("Enumeration finished.")
        : onObject ? currentObject! : throw new InvalidOperationException("Collection modified.");

    object IEnumerator.Current => Current!;

    private protected abstract int Count { get; }

    public bool MoveNext()
    {
        var size = Count;
        if (size == currentSize && currentIndex + 1 < size)
        {
            currentObject = Read(++currentIndex);
            return onObject = true;
        }
        if (size == currentSize) currentIndex = currentSize;
        return onObject = false;
    }

    public void Reset()
    {
        Dispose();
        if (Count != currentSize) throw new InvalidOperationException("Collection modified.");
    }

    public void Dispose()
    {
        currentIndex = -1;
        onObject = false;
    }

    private protected abstract T Read(int index);
}
