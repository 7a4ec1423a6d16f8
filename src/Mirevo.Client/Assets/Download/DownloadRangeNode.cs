namespace Mirevo.Client.Assets;

/// <summary>Data received by earlier attempts at a download into memory.</summary>
/// <param name="fixedLength">Total size in bytes; below 1 if unknown.</param>
public class DownloadRangeNode(int fixedLength)
{
    byte[] held = [];

    public int writeOffset => held.Length;

    public void Reset() => held = [];

    /// <summary>The bytes from the first one on.</summary>
    public void Keep(byte[] bytes) => held = bytes;

    public byte[] GetBuffer() => held;

    public bool CheckDownloadComplete() => held.Length == fixedLength;

    public bool IsTooLong(int length) => fixedLength > 0 && length > fixedLength;
}
