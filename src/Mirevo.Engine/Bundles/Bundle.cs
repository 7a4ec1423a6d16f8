using System.IO.Compression;

namespace Mirevo.Engine;

/// <summary>
/// A packaged file with assets by name, in any case. An update may replace the file meanwhile. Each asset is read, checked and made when it
/// is first asked for. A damaged one costs a line in the log; a placeholder is shown or heard where there is one, else it is missing.
/// </summary>
public sealed class Bundle : EngineObject
{
    /// <summary>Files of so many bytes are kept in memory. Larger ones stay on the disk: few of their assets are needed.</summary>
    const int Small = 1 << 16;

    static readonly Dictionary<string, Bundle> _open = new(StringComparer.OrdinalIgnoreCase);

    readonly Stream _file;
    readonly ZipArchive _files;
    readonly BundleIndex _index;
    readonly Dictionary<string, BundleAsset[]> _assets;
    readonly Dictionary<BundleAsset, EngineObject?> _made = new(ReferenceEqualityComparer.Instance);

    /// <summary>Textures and music are large: when nobody needs one any more, it goes, and is read again for the next one.</summary>
    readonly Dictionary<BundleAsset, WeakReference<EngineObject>> _shown = new(ReferenceEqualityComparer.Instance);

    /// <summary>Assets read on from the file. It is closed when the last of them is collected.</summary>
    bool _isFileNeeded;

    Bundle(Stream file, ZipArchive files, BundleIndex index)
    {
        (_file, _files, _index) = (file, files, index);
        Name = index.Name;
        _assets = index.Assets
            .SelectMany(asset => (asset.Aliases ?? []).Prepend(asset.Name).Select(name => (Name: name, Asset: asset)))
            .GroupBy(named => named.Name, named => named.Asset, StringComparer.OrdinalIgnoreCase)
            .ToDictionary(group => group.Key, group => group.ToArray(), StringComparer.OrdinalIgnoreCase);
        _open[Name] = this;
    }

    public IReadOnlyList<string> Dependencies => _index.Dependencies;

    /// <summary>A bundle that is open now, by its name.</summary>
    public static Bundle? Find(string name) => _open.GetValueOrDefault(name);

    /// <summary>None when the file is missing or damaged; the log says which.</summary>
    public static Bundle? Open(string path) => Open(path, () => FileOf(path));

    /// <param name="read">For whoever calls <see cref="FileOf"/> on another thread.</param>
    public static Bundle? Open(string path, Func<Stream> read)
    {
        try
        {
            return Open(read());
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or InvalidDataException
            or System.Text.Json.JsonException)
            {
                Log.Error($"Bundle '{path}' can't be read: {exception.Message}");
                return null;
            }
    }

    public static Stream FileOf(string path)
    {
        var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        if (file.Length > Small && !OperatingSystem.IsWindows()) // where an open file can't be replaced
            return file;
        using (file)
        {
            var bytes = new byte[file.Length];
            file.ReadExactly(bytes);
            return new MemoryStream(bytes, writable: false);
        }
    }

    static Bundle Open(Stream file)
    {
        try
        {
            return Read(file, new ZipArchive(file, ZipArchiveMode.Read, leaveOpen: true));
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    static Bundle Read(Stream file, ZipArchive files)
    {
        var entry = files.GetEntry(BundleIndex.Entry) ?? throw new InvalidDataException("it has no index");
        var content = new MemoryStream();
        using (var stream = entry.Open())
            stream.CopyTo(content);
        var json = content.ToArray();
        if (BundleIndex.DigestOf(json) != entry.Comment)
            throw new InvalidDataException("its index is damaged");
        return new Bundle(file, files, BundleIndex.Read(json));
    }

    public bool Has(string name) => _assets.ContainsKey(name);

    public T? Load<T>(string name) where T : EngineObject => (T?)Load(name, typeof(T));

    /// <param name="type">Of several assets with one name the first of this type is meant.</param>
    public EngineObject? Load(string name, Type? type = null)
    {
        if (!_assets.TryGetValue(name, out var named))
            return null;
        foreach (var asset in named)
            if (AssetReaders.Makes(asset.Kind, type))
                return Make(asset);
        return null;
    }

    public IEnumerable<EngineObject> LoadAll(Type? type = null)
        => _index.Assets.Where(asset => AssetReaders.Makes(asset.Kind, type)).Select(Make).OfType<EngineObject>();

    internal byte[] Read(BundleAsset asset)
    {
        var entry = EntryOf(asset);
        var bytes = new byte[entry.Length];
        using (var stream = entry.Open())
            stream.ReadExactly(bytes);
        Checksum.Verify(Checksum.Of(bytes), asset.Check);
        return bytes;
    }

    internal FiledBytes Find(BundleAsset asset, out byte[] all)
    {
        all = Read(asset);
        if (EntryOf(asset) is var entry && entry.CompressedLength != entry.Length)
            return new FiledBytes(all);
        _isFileNeeded = true;
        return new FiledBytes(_file, _file.Position - all.Length); // having read them leaves the file at their end
    }

    /// <summary>Forgets the file. What was made of it lives on, unless <paramref name="withAssets"/> asks for its end, too.</summary>
    public void Unload(bool withAssets)
    {
        if (IsDestroyed)
            return;
        if (withAssets)
        {
            foreach (var asset in _made.Values)
                asset?.DestroyAtOnce();
            foreach (var picture in _shown.Values)
                if (picture.TryGetTarget(out var asset))
                    asset.DestroyAtOnce();
            _isFileNeeded = false;
        }
        DestroyAtOnce();
    }

    protected override void Free()
    {
        if (_open.GetValueOrDefault(Name) is { } other && ReferenceEquals(other, this))
            _open.Remove(Name);
        _made.Clear();
        _shown.Clear();
        _files.Dispose();
        if (!_isFileNeeded)
            _file.Dispose();
    }

    EngineObject? Make(BundleAsset asset)
    {
        if (_made.TryGetValue(asset, out var known) && (known is null || !known.IsDestroyed))
            return known;
        if (_shown.TryGetValue(asset, out var picture) && picture.TryGetTarget(out known) && !known.IsDestroyed)
            return known;
        EngineObject result;
        try
        {
            result = AssetReaders.Read(asset.Kind, new AssetFile(this, asset));
        }
        catch (Exception exception)
        {
            if (!IsPartOfDamaged(asset))
                Log.Error($"Asset '{asset.Name}' of bundle '{Name}' can't be used: {exception.Message}");
            return _made[asset] = AssetReaders.StandInFor(asset);
        }
        if (result is Texture or Sprite { Texture: not null } or Sound { IsLong: true })
            _shown[asset] = new WeakReference<EngineObject>(result);
        else
            _made[asset] = result;
        return result;
    }

    /// <summary>The log knows of it already.</summary>
    bool IsPartOfDamaged(BundleAsset asset)
        => asset.Of is { } whole && _assets.TryGetValue(whole, out var named)
        && Array.Exists(named, other => _made.TryGetValue(other, out var known) && known is null);

    ZipArchiveEntry EntryOf(BundleAsset asset) => _files.GetEntry(asset.Name) ?? throw new InvalidDataException("its entry is missing");
}
