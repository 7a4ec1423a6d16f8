namespace Mirevo.BattleCore.Native;

/// <summary>
/// The entries of all vectors. Records go in and out as copies, so a caller may free its own or pass one that the vector itself
/// holds. Arguments are checked before anything changes.
/// </summary>
static unsafe class ListOperations
{
    public static void* New(NativeType type) => type.New();

    public static void* Copy(NativeType type, void* other)
    {
        NotNull(other, nameof(other));
        var copy = type.New();
        type.CopyTo(copy, other);
        return copy;
    }

    public static void* WithCapacity(NativeType type, int capacity)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(capacity);
        var list = new NativeList();
        list.Reserve(capacity, type.Element!.Size);
        return Give(type, list);
    }

    public static void Delete(NativeType type, void* self) => type.Delete(self);

    public static uint Count(NativeType type, void* self) => (uint)((NativeList*)self)->Count;

    public static uint Capacity(NativeType type, void* self) => (uint)((NativeList*)self)->Capacity;

    /// <summary>Only a wish: more than any vector can hold is not granted, and no error tells of it.</summary>
    public static void Reserve(NativeType type, void* self, uint n)
    {
        if (n <= Array.MaxLength / type.Element!.Size)
            ((NativeList*)self)->Reserve((int)n, type.Element.Size);
    }

    public static void Clear(NativeType type, void* self) => Remove(type, (NativeList*)self, 0, ((NativeList*)self)->Count);

    public static void* At(NativeType type, void* self, int index) => Item(type, (NativeList*)self, Inside((NativeList*)self, index));

    public static void* CopyAt(NativeType type, void* self, int index) => Copy(type.Element!, At(type, self, index));

    public static void Set(NativeType type, void* self, int index, void* value)
    {
        NotNull(value, nameof(value));
        type.Element!.Assign(At(type, self, index), value);
    }

    public static void Add(NativeType type, void* self, void* x) => Insert(type, self, ((NativeList*)self)->Count, x);

    public static void Insert(NativeType type, void* self, int index, void* x)
    {
        NotNull(x, nameof(x));
        Insert(type, (NativeList*)self, index, x, 1);
    }

    public static void AddRange(NativeType type, void* self, void* values) => InsertRange(type, self, ((NativeList*)self)->Count, values);

    public static void InsertRange(NativeType type, void* self, int index, void* values)
    {
        NotNull(values, nameof(values));
        Insert(type, (NativeList*)self, index, ((NativeList*)values)->Items, ((NativeList*)values)->Count);
    }

    public static void RemoveAt(NativeType type, void* self, int index) =>
        Remove(type, (NativeList*)self, Inside((NativeList*)self, index), 1);

    public static void RemoveRange(NativeType type, void* self, int index, int count)
    {
        CheckRange(((NativeList*)self)->Count, index, count);
        Remove(type, (NativeList*)self, index, count);
    }

    public static void* GetRange(NativeType type, void* self, int index, int count)
    {
        CheckRange(((NativeList*)self)->Count, index, count);
        var range = new NativeList();
        Insert(type, &range, 0, Item(type, (NativeList*)self, index), count);
        return Give(type, range);
    }

    public static void SetRange(NativeType type, void* self, int index, void* values)
    {
        NotNull(values, nameof(values));
        var source = new NativeList();
        type.CopyTo(&source, values);
        try
        {
            CheckRange(((NativeList*)self)->Count, index, source.Count);
            for (var i = 0; i < source.Count; i++)
                type.Element!.Assign(Item(type, (NativeList*)self, index + i), Item(type, &source, i));
        }
        finally
        {
            type.Clear(&source);
        }
    }

    public static void* Repeat(NativeType type, void* value, int count)
    {
        NotNull(value, nameof(value));
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        var copies = new NativeList();
        copies.Reserve(count, type.Element!.Size);
        while (copies.Count < count)
            type.Element.CopyTo(Item(type, &copies, copies.Count++), value);
        return Give(type, copies);
    }

    public static void Reverse(NativeType type, void* self) => Reverse(type, self, 0, ((NativeList*)self)->Count);

    public static void Reverse(NativeType type, void* self, int index, int count)
    {
        CheckRange(((NativeList*)self)->Count, index, count);
        Reverse(((NativeList*)self)->Items + (long)index * type.Element!.Size, count, type.Element.Size);
    }

    public static bool Contains(NativeType type, void* self, void* value) => IndexOf(type, self, value) >= 0;

    public static int IndexOf(NativeType type, void* self, void* value)
    {
        var list = (NativeList*)self;
        for (var i = 0; i < list->Count; i++)
            if (type.Element!.Same(Item(type, list, i), value))
                return i;
        return -1;
    }

    public static int LastIndexOf(NativeType type, void* self, void* value)
    {
        var list = (NativeList*)self;
        var i = list->Count - 1;
        while (i >= 0 && !type.Element!.Same(Item(type, list, i), value))
            i--;
        return i;
    }

    public static bool Remove(NativeType type, void* self, void* value)
    {
        var index = IndexOf(type, self, value);
        if (index >= 0)
            Remove(type, (NativeList*)self, index, 1);
        return index >= 0;
    }

    /// <summary>Turns elements round in place; fixed arrays use it too.</summary>
    internal static void Reverse(byte* items, int count, int size)
    {
        for (long low = 0, high = count - 1L; low < high; low++, high--)
            Swap(items + low * size, items + high * size, size);
    }

    internal static void Swap(byte* a, byte* b, int size)
    {
        for (var i = 0; i < size; i++)
            (a[i], b[i]) = (b[i], a[i]);
    }

    internal static void NotNull(void* value, string name)
    {
        if (value == null)
            throw new ArgumentNullException(name);
    }

    internal static void CheckRange(int length, int index, int count)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(index);
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        if (index > length - count)
            throw new ArgumentOutOfRangeException(nameof(count), $"{count} from {index} on reach beyond the count, {length}.");
    }

    static byte* Item(NativeType type, NativeList* list, int index) => list->Items + (long)index * type.Element!.Size;

    static int Inside(NativeList* list, int index) => (uint)index < (uint)list->Count
        ? index
        : throw new ArgumentOutOfRangeException(nameof(index), $"{index} is not below the count, {list->Count}.");


    static void* Give(NativeType type, NativeList list)
    {
        var given = (NativeList*)type.New();
        *given = list;
        return given;
    }

    static void Insert(NativeType type, NativeList* list, int index, void* items, int count)
    {
        if ((uint)index > (uint)list->Count)
            throw new ArgumentOutOfRangeException(nameof(index), $"{index} is above the count, {list->Count}.");
        if (count == 0)
            return;

        // Growing may move the vector's own elements, and one of them may be what is inserted: copy first.
        var size = type.Element!.Size;
        var single = stackalloc byte[count == 1 ? size : 0];
        var copies = count == 1 ? single : (byte*)NativeHeap.Resize(null, count, size);
        for (var i = 0; i < count; i++)
            type.Element.CopyTo(copies + (long)i * size, (byte*)items + (long)i * size);

        list->Grow(checked(list->Count + count), size);
        var at = Item(type, list, index);
        var rest = (long)(list->Count - index) * size;
        Buffer.MemoryCopy(at, at + (long)count * size, rest, rest);
        Buffer.MemoryCopy(copies, at, (long)count * size, (long)count * size);
        list->Count += count;
        if (count > 1)
            NativeHeap.Free(copies, count, size);
    }

    static void Remove(NativeType type, NativeList* list, int index, int count)
    {
        if (count == 0)
            return;
        if (type.Element!.Owns)
            for (var i = 0; i < count; i++)
                type.Element.Clear(Item(type, list, index + i));
        var rest = (long)(list->Count - index - count) * type.Element.Size;
        Buffer.MemoryCopy(Item(type, list, index + count), Item(type, list, index), rest, rest);
        list->Count -= count;
    }
}
