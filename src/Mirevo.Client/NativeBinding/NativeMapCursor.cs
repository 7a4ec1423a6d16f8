using System.Collections;

namespace Mirevo.Client.NativeBinding;

/// <summary>As <see cref="NativeCursor{TItems,T}"/>, over the keys that a map had when the walk began.</summary>
public abstract class NativeMapCursor<TMap, TKey, T> : IEnumerator<KeyValuePair<TKey, T>> where TMap : IDictionary<TKey, T>
{
    readonly TMap collectionRef;
    readonly List<TKey> keyCollection;
    readonly int currentSize;
    int currentIndex = -1;
    KeyValuePair<TKey, T>? currentObject;

    private protected NativeMapCursor(TMap map)
    {
        collectionRef = map;
        keyCollection = [.. map.Keys];
        currentSize = map.Count;
    }

    public KeyValuePair<TKey, T> Current => currentIndex == -1 ? throw new InvalidOperationException("Enumeration not started.")
        : currentIndex > currentSize - 1 ? throw new InvalidOperationException("Enumeration finished.")
        : currentObject ?? throw new InvalidOperationException("Collection modified.");

    object IEnumerator.Current => Current;

    public bool MoveNext()
    {
        var size = collectionRef.Count;
        if (size == currentSize && currentIndex + 1 < size)
        {
            var key = keyCollection[++currentIndex];
            currentObject = new(key, collectionRef[key]);
            return true;
        }
        if (size == currentSize) currentIndex = currentSize;
        currentObject = null;
        return false;
    }

    public void Reset()
    {
        Dispose();
        if (collectionRef.Count != currentSize) throw new InvalidOperationException("Collection modified.");
    }

    public void Dispose()
    {
        currentIndex = -1;
        currentObject = null;
    }
}
