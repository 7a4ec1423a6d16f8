namespace Mirevo.BattleCore.Native;

/// <summary>The entries of records that hold nothing but an id.</summary>
static unsafe class IdRecords
{
    public static T* New<T>(uint id = 0) where T : unmanaged
    {
        var record = (T*)NativeHeap.AllocateCleared(sizeof(T));
        *(uint*)record = id;
        return record;
    }

    public static T* New<T>(int id) where T : unmanaged => New<T>((uint)id);

    public static T* New<T>(T* other) where T : unmanaged
    {
        ListOperations.NotNull(other, nameof(other));
        return New<T>(*(uint*)other);
    }

    public static uint getid(uint id) => id;

    /// <summary>Old and new numbering are one here.</summary>
    public static uint getnewid(uint id) => id;

    public static uint tools_transform(uint held, uint id) => id;
}
