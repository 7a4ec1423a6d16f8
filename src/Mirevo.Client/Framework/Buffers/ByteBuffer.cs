namespace Mirevo.Client.Framework;

/// <summary>Borrows an array from the <see cref="BufferAllocator"/> until it is disposed.</summary>
public sealed class ByteBuffer(int length) : IDisposable
{
    /// <summary>Can be longer than requested. Null after disposing.</summary>
    public byte[]? Buffer { get; private set; } = BufferAllocator.Alloc(length);

    public byte this[int i]
    {
        get => Buffer![i];
        set => Buffer![i] = value;
    }

    public static implicit operator byte[]?(ByteBuffer buffer) => buffer.Buffer;

    public void Dispose()
    {
        BufferAllocator.Free(Buffer);
        Buffer = null;
    }
}
