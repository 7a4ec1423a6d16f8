namespace Mirevo.Client.Framework;

/// <summary>Last in, first out, with open fields. A popped slot keeps its content.</summary>
public class FastStack<T>(int startCapacity = FastStack<T>.DefaultCapacity)
{
    public const int DefaultCapacity = 8;

    public T[] innerArray = new T[startCapacity];
    public int Count;

    public int Capacity => innerArray.Length;

    public T this[int index]
    {
        get => innerArray[index];
        set => innerArray[index] = value;
    }

    public void Push(T item)
    {
        var array = innerArray;
        var count = Count;
        if ((uint)count >= (uint)array.Length)
        {
            EnsureCapacity(count + 1);
            array = innerArray;
        }
        array[count] = item;
        Count = count + 1;
    }

    public T Pop()
    {
        var top = Count - 1;
        var item = innerArray[top];
        Count = top;
        return item;
    }

    public T Peek() => innerArray[Count - 1];

    public void EnsureCapacity(int minimum)
    {
        if (Capacity < minimum)
            Array.Resize(ref innerArray, Math.Max(Capacity * 2, minimum));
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
