using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Mirevo.BattleCore.Native;

/// <summary>Memory behind the records and containers that cross the boundary.</summary>
static unsafe class NativeHeap
{
    public static void* AllocateCleared(int size) => NativeMemory.AllocZeroed((nuint)Math.Max(size, 1));

    /// <summary>Room for so many elements, with the old ones moved in.</summary>
    public static void* Resize(void* items, int count, int size) => NativeMemory.Realloc(items, checked((nuint)count * (nuint)size));

    public static void Free(void* memory, int count, int size)
    {
        Spoil(memory, (nuint)count * (nuint)size);
        NativeMemory.Free(memory);
    }

    /// <summary>Whoever still reads freed memory shall notice.</summary>
    [Conditional("DEBUG")]
    static void Spoil(void* memory, nuint length)
    {
        if (memory != null)
            NativeMemory.Fill(memory, length, 0xDD);
    }
}
