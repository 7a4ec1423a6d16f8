namespace Mirevo.Client.Assets;

/// <summary>Data received by earlier attempts at a download into memory.</summary>
/// <param name="fixedLength">Total size in bytes; below 1 if unknown.</param>
public class DownloadRangeNode(int fixedLength)
{
    byte[] _held = [];

    public int writeOffset => _held.Length;

    public void Reset() => _held = [];

    /// <summary>The bytes from the first one on.</summary>
    public void Keep(byte[] bytes) => _held = bytes;

    public byte[] GetBuffer() => _held;

    public bool CheckDownloadComplete() => _held.Length == fixedLength;

    public bool IsTooLong(int length) => fixedLength > 0 && length > fixedLength;
}
