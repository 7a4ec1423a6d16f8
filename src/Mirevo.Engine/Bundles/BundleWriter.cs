/*
 * Collects assets in memory and turns them into a zip archive that starts with a JSON index. Add
 * keeps the bytes and an index row with their checksum, while AddPart adds only a row that points
 * to another asset. ToBytes sorts files and rows by ordinal name and stamps one fixed time on each
 * entry.
 */
using System.IO.Compression;

namespace Mirevo.Engine;

/// <summary>Packs assets into a bundle. Equal assets give equal bytes, whatever the order in which they were added.</summary>
public sealed class BundleWriter(string name, IEnumerable<string> dependencies)
{
    /// <summary>
    /// Zip times can't lie before 1980, and a fixed one keeps the clock out of the bytes.
    /// </summary>
    static readonly DateTimeOffset _noTime = new(1980, 1, 1, 0, 0, 0, TimeSpan.Zero);

    readonly SortedDictionary<string, (byte[] Bytes, bool Packed)> _files = new(StringComparer.Ordinal);
    readonly List<BundleAsset> _assets = [];

    /// <param name="packed">False for what is small already: pictures, sounds.</param>
    public void Add(string name, string kind, byte[] bytes, bool packed = true, string[]? aliases = null)
    {
        // Throws on a name that is already taken, before a second index row is added for it.
        _files.Add(name, (bytes, packed));
        _assets.Add(new BundleAsset(name, kind, Checksum.Of(bytes), aliases));
    }

    /// <summary>Adds something that lies in another asset.</summary>
    public void AddPart(string name, string kind, string of, float[] values) =>
        _assets.Add(new BundleAsset(name, kind, null, null, of, values));

    public byte[] ToBytes()
    {
        // Only the assets are sorted; the order of the dependencies has a meaning and stays as
        // given.
        var index =
            new BundleIndex(BundleIndex.CurrentVersion, name, [.. dependencies], [.. _assets.OrderBy(a => a.Name, StringComparer.Ordinal)]);
        var target = new MemoryStream();
        // The archive writes its directory when it is disposed, so this block must end before the
        // bytes are taken.
        using (var zip = new ZipArchive(target, ZipArchiveMode.Create, leaveOpen: true))
        {
            var json = index.ToJson();
            Write(zip, BundleIndex.Entry, json, packed: false, BundleIndex.DigestOf(json));
            foreach (var (file, (bytes, packed)) in _files)
                Write(zip, file, bytes, packed);
        }
        return target.ToArray();
    }

    static void Write(ZipArchive zip, string file, byte[] bytes, bool packed, string comment = "")
    {
        var entry = zip.CreateEntry(file, packed ? CompressionLevel.Optimal : CompressionLevel.NoCompression);
        (entry.LastWriteTime, entry.Comment) = (_noTime, comment);
        // Time and comment must be set before this, and the stream must close before the next
        // entry is created.
        using var stream = entry.Open();
        stream.Write(bytes);
    }
}
