using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Mirevo.Client.Framework;

/// <summary>
/// A buffer that never moves, so native modules can write into it by address. Values are written and read one after the other,
/// as they are in memory. Copies share the same buffer; dispose only one of them.
/// </summary>
public readonly unsafe struct NativeDataStream : IDisposable
{
    readonly DataStreamData? _data;

    /// <param name="size">In bytes. The stream can't grow.</param>
    public NativeDataStream(long size) => _data = new DataStreamData { data = (byte*)NativeMemory.Alloc((nuint)size), size = size };

    public void SetOffset(long offset)
    {
        var stream = Open;
        ArgumentOutOfRangeException.ThrowIfNegative(offset);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(offset, stream.size);
        stream.offset = offset;
    }

    public byte* GetBuffer() => Open.data;

    public void PushData<T>(in T value) where T : unmanaged => Unsafe.WriteUnaligned(Take(sizeof(T)), value);

    public T ReadData<T>() where T : unmanaged => Unsafe.ReadUnaligned<T>(Take(sizeof(T)));

    public void Dispose()
    {
        if (_data is null)
            return;
        NativeMemory.Free(_data.data);
        _data.data = null;
    }

    DataStreamData Open
        => _data is { } stream && stream.data != null ? stream : throw new ObjectDisposedException(nameof(NativeDataStream));

    byte* Take(int length)
    {
        var stream = Open;
        if (length > stream.size - stream.offset)
            throw new InvalidOperationException($"{length} bytes at {stream.offset} do not fit into a stream of {stream.size}.");
        var place = stream.data + stream.offset;
        stream.offset += length;
        return place;
    }

    sealed class DataStreamData
    {
        public byte* data;
        public long size, offset;
    }
}
