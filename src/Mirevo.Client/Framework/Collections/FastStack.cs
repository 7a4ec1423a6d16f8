namespace Mirevo.Client.Framework;

/// <summary>Last in, first out, with open fields. A popped slot keeps its content.</summary>
public class FastStack<T>
{
    public const int DefaultCapacity = 8;

    public T[] innerArray;
    public int Count;
    public int Capacity;

    public FastStack(int startCapacity = DefaultCapacity)
    {
        Capacity = startCapacity;
        innerArray = new T[startCapacity];
    }

    public T this[int index]
    {
        get => innerArray[index];
        set => innerArray[index] = value;
    }

    public void Push(T item)
    {
        if (Count == Capacity)
            EnsureCapacity(Count + 1);
        innerArray[Count++] = item;
    }

    public T Pop()
    {
        var item = Peek();
        Count--;
        return item;
    }

    public T Peek() => innerArray[Count - 1];

    public void EnsureCapacity(int minimum)
    {
        if (Capacity >= minimum)
            return;
        Capacity = Math.Max(Capacity * 2, minimum);
        Array.Resize(ref innerArray, Capacity);
    }

    public void Clear()
    {
        innerArray = new T[Capacity];
        Count = 0;
    }

    /// <summary>Keeps the contents of the slots.</summary>
    public void FastClear() => Count = 0;

    public override string ToString() =>
        Count == 0 ? $"{GetType()}" : $"{GetType()}: {string.Join(", ", new ArraySegment<T>(innerArray, 0, Count))}";
}
