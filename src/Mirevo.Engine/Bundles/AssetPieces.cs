namespace Mirevo.Engine;

/// <summary>Reads a large asset piece by piece, so that it is never in memory as a whole.</summary>
/// <param name="check">Checksum of all of it.</param>
sealed class AssetPieces(Stream stream, long length, uint check) : IDisposable
{
    uint found = Checksum.Beginning;

    public bool IsAtEnd => length == 0;

    public void Read(Span<byte> piece)
    {
        stream.ReadExactly(piece);
        length -= piece.Length;
        found = Checksum.Add(found, piece);
    }

    /// <exception cref="InvalidDataException">Something of what was read is damaged.</exception>
    public void Verify() => Checksum.Verify(~found, check);

    public void Dispose() => stream.Dispose();
}
