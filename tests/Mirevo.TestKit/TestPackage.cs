using System.Text;
using System.Text.Json;
using Google.Protobuf;

namespace Mirevo.TestKit;

/// <summary>A small package of its own, and everything that loads from it. Ends both with the test.</summary>
public sealed class TestPackage : IDisposable
{
    const string Bundles = "Assetbundles/Android_Assetbundles/";

    readonly TestFolder _folder = new();
    readonly string _packageBefore = Utility.StreamingAssetsPath;
    readonly List<(string Name, string[] Needs, string[] Assets)> _list = [];
    readonly List<string> _log = [];
    readonly TestHost _host;

    public TestPackage()
    {
        Singletons.EndAll(); // an earlier test may have ended the frames that they live by
        Utility.StreamingAssetsPath = _folder["package"];
        Device.DataFolder = _folder["data"];
        _host = new();
        Log.Written += Note;
    }

    public Game Game { get; } = new();

    /// <summary>Errors and warnings since the last look.</summary>
    public string[] TakeLog()
    {
        string[] lines = [.. _log];
        _log.Clear();
        return lines;
    }

    public string this[string path] => _folder["package/" + path];

    /// <param name="key">As "UI/Templates/Common/Window".</param>
    public void Add(string key, Action<BundleWriter> fill, params string[] needs)
    {
        needs = Array.ConvertAll(needs, NameOf);
        var writer = new BundleWriter(NameOf(key), needs);
        fill(writer);
        Write(FileOf(key), writer.ToBytes());
        _list.Add((NameOf(key), needs, []));
    }

    public void AddText(string key, string text, params string[] needs) =>
        Add(key, writer => writer.Add(key[(key.LastIndexOf('/') + 1)..], "text", Encoding.UTF8.GetBytes(text)), needs);

    /// <summary>A template with components of these classes on its root.</summary>
    public void AddTemplate(string key, params Type[] components)
    {
        var name = key[(key.LastIndexOf('/') + 1)..];
        var root = TemplateTree.New(name);
        foreach (var component in components)
            root.Add(component);
        Add(key, writer => writer.Add(name, "template", TemplateWriter.Write(root, _ => null)));
    }

    public void AddTable(string name, IMessage table) => Write($"Config/resbin/{name}.bin", table.ToByteArray());

    /// <summary>Texts and settings are stored scrambled.</summary>
    public void AddScrambled(string path, string text) =>
        Write(path, Utility.SelfXorCrypt(Encoding.UTF8.GetBytes(text), Utility.ScramblerStep)!);

    public string FileOf(string key) => $"{Bundles}artbase/{PackagedContent.FileOf(NameOf(key))}";

    public void Write(string path, byte[] bytes)
    {
        Utility.EnsureParentFolder(this[path]);
        File.WriteAllBytes(this[path], bytes);
    }

    /// <summary>Writes the lists and starts the loaders.</summary>
    public void Open()
    {
        var manifest = new BundleWriter("android_assetbundles", []);
        manifest.Add(BundleEntry.ManifestAsset, "text",
            BundleEntry.ToJson([.. _list.Select(bundle => new BundleEntry(bundle.Name, "", bundle.Needs))]));
        Write(Bundles + "Android_Assetbundles", manifest.ToBytes());
        var entries = JsonSerializer.SerializeToUtf8Bytes(
            new { Abs = _list.Select(bundle => new { Name = bundle.Name["artresources/".Length..^3], Assets = new[] { "Icon" } }) });
        Write(Bundles + "Android_Assetbundles.bin", Utility.SelfXorCrypt(entries, Utility.ScramblerStep)!);
        Write("files.txt",
            Encoding.UTF8.GetBytes(
                string.Concat(_list.Select(bundle => $"{Bundles}artbase/{PackagedContent.FileOf(bundle.Name)}|0|0|0\n"))));

        ABLoader.CreateInstance();
        ABLoaderVersion.Instance.loaderCallbackMap = new ABPathSwichMap();
        ABLoader.Instance.Reload();
        EngineResLoader.CreateInstance();
        SceneObjectPoolMgr.CreateInstance();
        TakeLog();
    }

    /// <inheritdoc cref="Game.Until"/>
    public void Until(Func<bool> condition) => Game.Until(condition);

    public static ABLoadEntry Entry(string key) => ABLoaderVersion.Instance.Entries[NameOf(key)];

    static string NameOf(string key) => $"artresources/{key.ToLowerInvariant()}.ab";

    void Note(LogKind kind, string text, string? trace)
    {
        if (kind != LogKind.Info)
            _log.Add(text);
    }

    public void Dispose()
    {
        Log.Written -= Note;
        SceneObjectPoolMgr.ClearAll();
        EngineResLoader.UnloadAll();
        ABLoaderVersion.Instance?.ClearAbEntry();
        Singletons.EndAll();
        Game.Dispose();
        Utility.StreamingAssetsPath = _packageBefore;
        ResUtility.LocalizeDataReadEnable = false;
        _host.Dispose();
        _folder.Dispose();
    }
}
