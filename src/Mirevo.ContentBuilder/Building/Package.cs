using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>
/// The folder that the game reads from. Writes what changed since the last time, removes what nothing makes any more
/// and lists the rest.
/// </summary>
public sealed class Package(string folder, FaultList faults)
{
    const string ManifestFile = BundlePlan.Folder + "Android_Assetbundles";
    const string ListFile = "files.txt";

    readonly List<PackageFile> _files = [];
    readonly SortedDictionary<string, BundlePlan> _bundles = new(StringComparer.Ordinal);
    readonly List<(string Name, string Kind, string Key, Func<byte[]> Make)> _builtIn = [];

    /// <summary>Beside the folder, because everything in it belongs to the game.</summary>
    string StateFile => folder.TrimEnd('/', '\\') + ".state.json";

    public IReadOnlyDictionary<string, BundlePlan> Bundles => _bundles;

    /// <summary>Any thread, as for bundles.</summary>
    public void Add(string path, string key, Func<byte[]> make)
    {
        lock (_files)
            _files.Add(new PackageFile(path, key, make));
    }

    public void Add(BundlePlan bundle)
    {
        bool isNew;
        lock (_bundles)
            isNew = _bundles.TryAdd(bundle.Name, bundle);
        if (!isNew)
            throw new InvalidOperationException($"Two sources make the bundle '{bundle.Name}'.");
    }

    /// <summary>For what the game needs before it knows any bundle.</summary>
    public void AddBuiltIn(string name, string kind, string key, Func<byte[]> make) => _builtIn.Add((name, kind, key, make));

    /// <summary>How many files changed. Nothing is listed or removed when a source has a fault.</summary>
    public int Write()
    {
        var before = ReadState();
        var listed = File.GetLastWriteTimeUtc(StateFile);
        var written = new ConcurrentDictionary<string, WrittenFile>(StringComparer.Ordinal);
        var changed = 0;

        var packed = _bundles.Values.Select(bundle =>
        {
            var dependencies = DependenciesOf(bundle);
            return new PackageFile(bundle.Path, Key.Of("bundle 2", dependencies.Prepend(bundle.Key)), () => bundle.Pack(dependencies));
        });
        _files.Add(new PackageFile(BuiltInContent.File,
            Key.Of("built in 3", _builtIn.Select(asset => $"{asset.Name} {asset.Kind} {asset.Key}")), PackBuiltIn));
        Parallel.ForEach(Partitioner.Create(_files.Concat(packed), EnumerablePartitionerOptions.NoBuffering),
            file => faults.Try(() => Put(file)));
        if (faults.HasErrors)
            return changed;

        var manifest =
            _bundles.Values.Select(bundle => new BundleEntry(bundle.Name, written[bundle.Path].Digest, DependenciesOf(bundle))).ToArray();
        Put(new PackageFile(ManifestFile, Key.Of("manifest 2", manifest.Select(entry => entry.Name + entry.Digest)),
            () => PackManifest(manifest)));
        Put(new PackageFile(ManifestFile + ".bin",
            Key.Of("entries 1", _bundles.Values.SelectMany(bundle => bundle.Assets.Prepend(bundle.Name))), PackEntryList));

        var list = written.OrderBy(file => file.Key, StringComparer.Ordinal).ToArray();
        var lines = string.Concat(list.Select(file => $"{file.Key}|{file.Value.Digest}|{file.Value.Size}|0\n"));
        Put(new PackageFile(ListFile, Key.Of("list 1", lines), () => Encoding.UTF8.GetBytes(lines)));
        Put(new PackageFile("build.json", Key.Of("build 1", lines),
            () => Encoding.UTF8.GetBytes($"{{\"VersionCode\":{VersionCode(lines)}}}\n")));

        RemoveAllBut(written);
        if (changed > 0 || written.Count != before.Count)
            Store.WriteWhole(StateFile,
                JsonSerializer.SerializeToUtf8Bytes(new SortedDictionary<string, WrittenFile>(written, StringComparer.Ordinal)));
        return changed;

        void Put(PackageFile file)
        {
            var path = Path.Combine(folder, file.Path);
            // A newer one is from a build that failed or was cut off.
            if (before.TryGetValue(file.Path, out var known) && known.Key == file.Key
                && new FileInfo(path) is { Exists: true } there && there.Length == known.Size && there.LastWriteTimeUtc <= listed)
            {
                written[file.Path] = known;
                return;
            }
            var bytes = file.Make();
            Store.WriteWhole(path, bytes);
            written[file.Path] = new WrittenFile(file.Key, Convert.ToHexString(MD5.HashData(bytes)).ToLowerInvariant(), bytes.Length);
            Interlocked.Increment(ref changed);
        }
    }

    /// <summary>Direct and indirect ones, each before those that need it.</summary>
    string[] DependenciesOf(BundlePlan bundle)
    {
        var found = new List<string>();
        Visit(bundle, []);
        return [.. found];

        void Visit(BundlePlan current, HashSet<string> path)
        {
            if (!path.Add(current.Name))
                throw new InvalidOperationException($"The bundles {string.Join(" -> ", path)} need each other in a circle.");
            foreach (var name in current.Needs.Order(StringComparer.Ordinal))
            {
                if (found.Contains(name) || name == bundle.Name)
                    continue;
                if (!_bundles.TryGetValue(name, out var needed))
                    throw new InvalidOperationException($"'{current.Name}' needs '{name}', which nothing makes.");
                Visit(needed, path);
                if (!found.Contains(name))
                    found.Add(name);
            }
            path.Remove(current.Name);
        }
    }

    byte[] PackBuiltIn()
    {
        var writer = new BundleWriter(BuiltInContent.File, []);
        foreach (var (name, kind, _, make) in _builtIn)
            writer.Add(name, kind, make(), packed: kind is not ("glyphs" or "texture"));
        return writer.ToBytes();
    }

    static byte[] PackManifest(BundleEntry[] entries)
    {
        var writer = new BundleWriter("android_assetbundles", []);
        writer.Add(BundleEntry.ManifestAsset, "text", BundleEntry.ToJson(entries));
        return writer.ToBytes();
    }

    byte[] PackEntryList()
        => Scrambled.Bytes(
            JsonSerializer.SerializeToUtf8Bytes(
                new { Abs = _bundles.Values.Select(bundle => new { Name = bundle.ShortName, bundle.Assets }) }));

    /// <summary>Another package has another number, so the game drops copies that it downloaded for an older one.</summary>
    static int VersionCode(string lines) => BitConverter.ToInt32(SHA256.HashData(Encoding.UTF8.GetBytes(lines))) & 0x3fffffff | 1;

    void RemoveAllBut(IReadOnlyDictionary<string, WrittenFile> written)
    {
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            if (!written.ContainsKey(Path.GetRelativePath(folder, file).Replace('\\', '/')))
                File.Delete(file);
    }

    Dictionary<string, WrittenFile> ReadState()
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, WrittenFile>>(File.ReadAllBytes(StateFile)) ?? [];
        }
        catch (Exception exception) when (exception is IOException or JsonException)
        {
            return []; // the first build, or one that was cut off
        }
    }
}
