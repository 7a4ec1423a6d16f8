namespace Mirevo.BattleCore.Native;

/// <summary>The entries of all maps. A map is a vector of pairs in the order of its keys; its key walk keeps that order.</summary>
static unsafe class MapOperations
{
    public static void* New(NativeType type) => type.New();

    public static void* Copy(NativeType type, void* other) => ListOperations.Copy(type, other);

    public static void Delete(NativeType type, void* self) => type.Delete(self);

    public static uint Count(NativeType type, void* self) => ListOperations.Count(type, self);

    public static bool IsEmpty(NativeType type, void* self) => ListOperations.Count(type, self) == 0;

    public static void Clear(NativeType type, void* self) => ListOperations.Clear(type, self);

    public static void* At(NativeType type, void* self, long key) => Find(type, self, key) is >= 0 and var index
        ? Value(type, self, index)
        : throw new ArgumentOutOfRangeException(nameof(key), $"The map does not hold {key}.");

    public static bool ContainsKey(NativeType type, void* self, long key) => Find(type, self, key) >= 0;

    public static void Set(NativeType type, void* self, long key, void* x)
    {
        ListOperations.NotNull(x, nameof(x));
        var index = Find(type, self, key);
        if (index >= 0)
            type.Element!.Fields[1].Type.Assign(Value(type, self, index), x);
        else
            Insert(type, self, ~index, key, x);
    }

    public static void Add(NativeType type, void* self, long key, void* value)
    {
        ListOperations.NotNull(value, nameof(value));
        var index = Find(type, self, key);
        if (index >= 0)
            throw new ArgumentException($"The map holds {key} already.", nameof(key));
        Insert(type, self, ~index, key, value);
    }

    public static bool Remove(NativeType type, void* self, long key)
    {
        var index = Find(type, self, key);
        if (index >= 0)
            ListOperations.RemoveAt(type, self, index);
        return index >= 0;
    }

    /// <summary>The iterator is the position of the next key.</summary>
    public static nint BeginKeys(NativeType type, void* self) => (nint)NativeHeap.AllocateCleared(sizeof(int));

    public static long NextKey(NativeType type, void* self, nint iterator)
    {
        var index = (*(int*)iterator)++;
        return (uint)index < ListOperations.Count(type, self) ? KeyAt(type, self, index) : 0;
    }

    public static void EndKeys(NativeType type, void* self, nint iterator) => NativeHeap.Free((void*)iterator, 1, sizeof(int));

    public static long KeyAt(NativeType type, void* self, int index) =>
        type.SignedKeys ? *(int*)Pair(type, self, index) : *(uint*)Pair(type, self, index);

    static byte* Pair(NativeType type, void* self, int index) => ((NativeList*)self)->Items + (long)index * type.Element!.Size;

    static void* Value(NativeType type, void* self, int index) => Pair(type, self, index) + type.Element!.Fields[1].Offset;

    /// <summary>Position of a key, or the complement of where it belongs.</summary>
    static int Find(NativeType type, void* self, long key)
    {
        var (low, high) = (0, ((NativeList*)self)->Count - 1);
        while (low <= high)
        {
            var middle = (low + high) / 2;
            var found = KeyAt(type, self, middle);
            if (found == key)
                return middle;
            if (found < key)
                low = middle + 1;
            else
                high = middle - 1;
        }
        return ~low;
    }

    static void Insert(NativeType type, void* self, int index, long key, void* value)
    {
        // The pair borrows the value's memory; the vector makes its own copy.
        var pair = stackalloc byte[type.Element!.Size];
        new Span<byte>(pair, type.Element.Size).Clear();
        *(int*)pair = (int)key;
        Buffer.MemoryCopy(value, pair + type.Element.Fields[1].Offset, type.Element.Fields[1].Type.Size, type.Element.Fields[1].Type.Size);
        ListOperations.Insert(type, self, index, pair);
    }
}
