namespace Mirevo.Client.Assets;

/// <summary>What earlier attempts at a download into memory have brought.</summary>
/// <param name="fixedLength">Bytes of the whole; below 1 when nobody knows.</param>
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
