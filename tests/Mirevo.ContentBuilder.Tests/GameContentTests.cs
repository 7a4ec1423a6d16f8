using Mirevo.Engine;

namespace Mirevo.ContentBuilder.Tests;

/// <summary>The content of the game itself, as the build has left it beside the tests.</summary>
public sealed class GameContentTests
{
    static readonly string package = Path.Combine(AppContext.BaseDirectory, "StreamingAssets");

    [Fact]
    public void EveryAssetOfEveryBundleCanBeLoadedAndEveryTemplateCopied()
    {
        var complaints = new List<string>();
        void Note(LogKind kind, string text, string? trace)
        {
            lock (complaints) complaints.Add(text);
        }
        Log.Written += Note;
        try
        {
            var manifest = Bundle.Open(Path.Combine(package, BundlePlan.Folder, "Android_Assetbundles"))!;
            var entries = BundleEntry.Read(manifest.Load<TextAsset>(BundleEntry.ManifestAsset)!.Bytes).ToDictionary(entry => entry.Name);
            Assert.True(entries.Count > 80);

            var open = new Dictionary<string, Bundle>();
            foreach (var entry in entries.Values)
                foreach (var name in entry.Dependencies.Append(entry.Name))
                    if (!open.ContainsKey(name)) open.Add(name, Bundle.Open(Path.Combine(package, new BundlePlan(name, "", [], [], _ => { }).Path))!);
            Assert.NotNull(typeof(Client.Framework.UISystem).Assembly); // templates name classes of the game: it has to be there
            var asleep = new Node("asleep"); // windows that wake want the running game
            asleep.SetActive(false);
            foreach (var bundle in open.Values)
                foreach (var asset in bundle.LoadAll())
                    if (asset is Node template) template.Copy(asleep).DestroyNow();
        }
        finally
        {
            Log.Written -= Note;
        }
        Assert.True(complaints.Count == 0, string.Join("\n", complaints.Take(4)));
    }
}
