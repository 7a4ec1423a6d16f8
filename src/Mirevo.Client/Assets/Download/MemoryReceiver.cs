/*
 * Holds a download in memory for DownloadManager, which fills in the bytes of earlier attempts and
 * reads everything back when the request ends.
 */
namespace Mirevo.Client.Assets;

/// <summary>Collects an answer in memory, appended to data that is already there.</summary>
sealed class MemoryReceiver : IWebReceiver
{
    readonly MemoryStream _bytes = new();

    public MemoryReceiver(byte[] kept)
    {
        _bytes.Write(kept);
        Kept = kept.Length;
    }

    public long Kept { get; }

    public int Room => _DownloadHandler.BF_400K;

    public int Length => (int)_bytes.Length;

    public byte[] ToArray() => _bytes.ToArray();

    public void Begin(bool continues, long length)
    {
        // An answer that starts over would otherwise be appended to the kept bytes. SetLength also
        // moves the write position back to 0.
        if (!continues)
            _bytes.SetLength(0);
    }

    public bool Take(ReadOnlySpan<byte> piece)
    {
        _bytes.Write(piece);
        return true;
    }

    public void End() { }
}
