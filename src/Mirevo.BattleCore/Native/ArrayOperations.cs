namespace Mirevo.BattleCore.Native;

/// <summary>The entries of all fixed arrays. Every slot always holds a record; an empty one is all zeros.</summary>
static unsafe class ArrayOperations
{
    public static void* New(NativeType type) => type.New();

    public static void* Copy(NativeType type, void* other) => ListOperations.Copy(type, other);

    public static void Delete(NativeType type, void* self) => type.Delete(self);

    public static uint Count(NativeType type, void* self) => (uint)type.Length;

    public static bool IsEmpty(NativeType type, void* self) => type.Length == 0;

    public static void* At(NativeType type, void* self, int index) => (uint)index < (uint)type.Length
        ? (byte*)self + index * type.Element!.Size
        : throw new ArgumentOutOfRangeException(nameof(index), $"{index} is not below the length, {type.Length}.");

    public static void* CopyAt(NativeType type, void* self, int index) => ListOperations.Copy(type.Element!, At(type, self, index));

    public static void Set(NativeType type, void* self, int index, void* value)
    {
        ListOperations.NotNull(value, nameof(value));
        type.Element!.Assign(At(type, self, index), value);
    }

    public static void Fill(NativeType type, void* self, void* value)
    {
        ListOperations.NotNull(value, nameof(value));
        for (var i = 0; i < type.Length; i++)
            type.Element!.Assign(At(type, self, i), value);
    }

    public static void Swap(NativeType type, void* self, void* other)
    {
        ListOperations.NotNull(other, nameof(other));
        ListOperations.Swap((byte*)self, (byte*)other, type.Size);
    }

    public static void Reverse(NativeType type, void* self) => Reverse(type, self, 0, type.Length);

    public static void Reverse(NativeType type, void* self, int index, int count)
    {
        ListOperations.CheckRange(type.Length, index, count);
        ListOperations.Reverse((byte*)self + index * type.Element!.Size, count, type.Element.Size);
    }
}
