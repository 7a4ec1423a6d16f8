namespace Mirevo.Engine;

/// <summary>Bytes of an asset that stay in the file of their bundle. Each part is read when it is wanted: most never are.</summary>
sealed class FiledBytes(Stream file, long start, int length)
{
    public FiledBytes(byte[] bytes) : this(new MemoryStream(bytes, writable: false), 0, bytes.Length) { }

    /// <summary>Where to read on from a place. Use it at once, and leave it open: others read from it, too.</summary>
    public Stream At(int place)
    {
        if (!file.CanRead)
            return Stream.Null; // it was closed, with all that was made of it
        file.Position = start + place;
        return file;
    }

    public byte[] ReadAll()
    {
        var bytes = new byte[length];
        At(0).ReadExactly(bytes);
        return bytes;
    }

    /// <summary>Takes them into memory, because the file is about to be closed.</summary>
    public void Keep() => (file, start) = (new MemoryStream(ReadAll(), writable: false), 0);
}
