/*
 * Walks a native container by position and leaves counting and reading to subclasses. The index is
 * -1 before the start and equals the first count after the end; Current uses this to choose its
 * error.
 */
using System.Collections;

namespace Mirevo.Client.NativeBinding;

/// <summary>Enumerates a native container. Only notices changes of the count, not of the elements. Never disposes the container.</summary>
public abstract class NativeCursor<T> : IEnumerator<T>
{
    readonly int _currentSize;
    int _currentIndex = -1;
    T? _currentObject;
    bool _onObject;

    private protected NativeCursor(int size) => _currentSize = size;

    public T Current => _currentIndex == -1 ? throw new InvalidOperationException("Enumeration not started.")
        : _currentIndex > _currentSize - 1 ? throw new InvalidOperationException("Enumeration finished.")
        : _onObject ? _currentObject! : throw new InvalidOperationException("Collection modified.");

    object IEnumerator.Current => Current!;

    private protected abstract int Count { get; }

    /// <summary>
    /// Returns false instead of throwing if the count has changed. The index then stays where it
    /// was, so after a first element Current reports the modification, not the end.
    /// </summary>
    public bool MoveNext()
    {
        var size = Count;
        if (size == _currentSize && _currentIndex + 1 < size)
        {
            _currentObject = Read(++_currentIndex);
            return _onObject = true;
        }
        if (size == _currentSize)
            _currentIndex = _currentSize;
        return _onObject = false;
    }

    public void Reset()
    {
        // Dispose only rewinds, so the cursor stays usable afterwards.
        Dispose();
        if (Count != _currentSize)
            throw new InvalidOperationException("Collection modified.");
    }

    public void Dispose()
    {
        _currentIndex = -1;
        _onObject = false;
    }

    private protected abstract T Read(int index);
}
