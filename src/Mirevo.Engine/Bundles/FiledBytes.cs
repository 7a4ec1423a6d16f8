namespace Mirevo.Engine;

/// <summary>
/// Bytes of an asset that stay in the file of their bundle. Each part is read when it is wanted: most never are. The file remains open
/// for them when the bundle is gone.
/// </summary>
sealed class FiledBytes(Stream file, long start)
{
    public FiledBytes(byte[] bytes) : this(new MemoryStream(bytes, writable: false), 0) { }

    /// <summary>Where to read on from a place. Use it at once, and leave it open: others read from it, too.</summary>
    public Stream At(int place)
    {
        if (!file.CanRead)
            return Stream.Null; // it was closed, with all that was made of it
        file.Position = start + place;
        return file;
    }
}
