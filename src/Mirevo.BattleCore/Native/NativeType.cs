using System.Runtime.CompilerServices;

namespace Mirevo.BattleCore.Native;

enum NativeKind
{
    /// <summary>Bytes that own nothing.</summary>
    Plain,
    Record,
    Array,
    List,
    Map,
}

/// <summary>A field of a record: where it begins and what it is.</summary>
readonly record struct NativeField(int Offset, NativeType Type);

/// <summary>Describes a type in native memory, so that one routine each creates, copies, compares and frees all of them.</summary>
sealed unsafe class NativeType
{
    public static readonly NativeType Text = List(Plain(1));

    readonly NativeField[] _owners;

    NativeType(NativeKind kind, int size, NativeType? element = null, int length = 0, params NativeField[] fields)
    {
        (Kind, Size, Element, Length, Fields) = (kind, size, element, length, fields);
        _owners = [.. fields.Where(field => field.Type.Owns)];
        Owns = kind is NativeKind.List or NativeKind.Map || _owners.Length > 0 || kind == NativeKind.Array && element!.Owns;
    }

    public NativeKind Kind { get; }

    public int Size { get; }

    /// <summary>Whether a value holds memory outside itself.</summary>
    public bool Owns { get; }

    /// <summary>What an array, list or map holds; for a map its pairs.</summary>
    public NativeType? Element { get; }

    /// <summary>Slots of an array.</summary>
    public int Length { get; }

    /// <summary>Fields of a record in their order.</summary>
    public NativeField[] Fields { get; }

    /// <summary>A map's keys are ordered as signed numbers.</summary>
    public bool SignedKeys { get; private init; }

    public static NativeType Plain(int size) => new(NativeKind.Plain, size);

    public static NativeType Record(int size, NativeField[] fields) => new(NativeKind.Record, size, fields: fields);

    public static NativeType Array(NativeType element, int length) => new(NativeKind.Array, element.Size * length, element, length);

    public static NativeType List(NativeType element) => new(NativeKind.List, sizeof(NativeList), element);

    public static NativeType Map<TKey, TValue>(NativeType value) where TKey : unmanaged where TValue : unmanaged
    {
        var pair = new NativePair<TKey, TValue>();
        var offset = (int)((byte*)&pair.Value - (byte*)&pair);
        var pairs = Record(sizeof(NativePair<TKey, TValue>), [new(0, Plain(sizeof(TKey))), new(offset, value)]);
        return new(NativeKind.Map, sizeof(NativeList), pairs) { SignedKeys = typeof(TKey) == typeof(int) };
    }

    public void* New() => NativeHeap.AllocateCleared(Size);

    public void Delete(void* value)
    {
        if (value == null)
            return;
        Clear(value);
        NativeHeap.Free(value, 1, Size);
    }

    /// <summary>Frees what a value holds and leaves zeros.</summary>
    public void Clear(void* value)
    {
        if (Owns)
            Release((byte*)value);
        Unsafe.InitBlockUnaligned(value, 0, (uint)Size);
    }

    /// <summary>Copies a value with all it holds onto memory that holds nothing yet.</summary>
    public void CopyTo(void* raw, void* from)
    {
        Unsafe.CopyBlockUnaligned(raw, from, (uint)Size);
        if (Owns)
            Duplicate((byte*)raw);
    }

    /// <summary>Makes one value equal to another, which may be a part of it.</summary>
    public void Assign(void* to, void* from)
    {
        if (to == from)
            return;
        if (!Owns)
        {
            Buffer.MemoryCopy(from, to, Size, Size);
            return;
        }
        var copy = (byte*)NativeHeap.AllocateCleared(Size);
        CopyTo(copy, from);
        Release((byte*)to);
        Unsafe.CopyBlockUnaligned(to, copy, (uint)Size);
        NativeHeap.Free(copy, 1, Size);
    }

    public bool Same(void* a, void* b)
    {
        if (SameBytes(a, b))
            return true;
        if (Kind == NativeKind.Plain)
            return false;
        if (Kind == NativeKind.Record)
        {
            foreach (var (offset, type) in Fields)
                if (!type.Same((byte*)a + offset, (byte*)b + offset))
                    return false;
            return true;
        }
        var (first, second) = (Part((byte*)a), Part((byte*)b));
        if (first.Count != second.Count)
            return false;
        for (var i = 0; i < first.Count; i++)
            if (!Element!.Same(first.Items + (long)i * Element.Size, second.Items + (long)i * Element.Size))
                return false;
        return true;
    }

    /// <summary>A quick look. When it says no, the values may still be equal: they can differ in bytes that belong to no field.</summary>
    public bool SameBytes(void* a, void* b)
    {
        if (!Owns)
            return Equal(a, b, Size);
        if (Kind is not (NativeKind.List or NativeKind.Map) || Element!.Owns)
            return false;
        return ((NativeList*)a)->Count == ((NativeList*)b)->Count
            && Equal(((NativeList*)a)->Items, ((NativeList*)b)->Items, ((NativeList*)a)->Count * Element.Size);
    }

    /// <summary>Makes a list hold the slots of a fixed array that are not empty. True when that changed it.</summary>
    public bool AssignOccupied(void* list, NativeType arrayType, void* array)
    {
        var occupied = new NativeList();
        var size = Element!.Size;
        for (var i = 0; i < arrayType.Length; i++)
        {
            var slot = (byte*)array + i * size;
            if (!new Span<byte>(slot, size).ContainsAnyExcept((byte)0))
                continue;
            occupied.Grow(occupied.Count + 1, size);
            Element.CopyTo(occupied.Items + occupied.Count++ * size, slot);
        }
        var changed = !Same(list, &occupied);
        if (changed)
            (*(NativeList*)list, occupied) = (occupied, *(NativeList*)list);
        Clear(&occupied);
        return changed;
    }

    /// <summary>Elements of an array, list or map.</summary>
    public NativeList Part(byte* value) =>
        Kind == NativeKind.Array ? new() { Items = value, Count = Length } : *(NativeList*)value;

    static bool Equal(void* a, void* b, int length) => new ReadOnlySpan<byte>(a, length).SequenceEqual(new ReadOnlySpan<byte>(b, length));

    void Release(byte* value)
    {
        foreach (var (offset, type) in _owners)
            type.Release(value + offset);
        if (Element is null)
            return;
        var part = Part(value);
        if (Element.Owns)
            for (var i = 0; i < part.Count; i++)
                Element.Release(part.Items + (long)i * Element.Size);
        if (Kind != NativeKind.Array)
            NativeHeap.Free(part.Items, part.Capacity, Element.Size);
    }

    /// <summary>Gives a value, copied byte by byte, its own memory in place of the original's.</summary>
    void Duplicate(byte* value)
    {
        foreach (var (offset, type) in _owners)
            type.Duplicate(value + offset);
        if (Element is null)
            return;
        var part = Part(value);
        if (Kind != NativeKind.Array)
        {
            var own = new NativeList();
            own.Reserve(part.Count, Element.Size);
            own.Count = part.Count;
            Buffer.MemoryCopy(part.Items, own.Items, (long)part.Count * Element.Size, (long)part.Count * Element.Size);
            *(NativeList*)value = part = own;
        }
        if (Element.Owns)
            for (var i = 0; i < part.Count; i++)
                Element.Duplicate(part.Items + (long)i * Element.Size);
    }
}
