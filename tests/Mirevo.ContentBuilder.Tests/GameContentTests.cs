using Mirevo.Engine;

namespace Mirevo.ContentBuilder.Tests;

/// <summary>The content of the game itself, as the build has left it beside the tests.</summary>
public sealed class GameContentTests
{
    static readonly string package = Path.Combine(AppContext.BaseDirectory, "StreamingAssets");

    [Fact]
    public void EveryAssetOfEveryBundleCanBeLoadedAndEveryTemplateOpened()
    {
        _ = Client.Framework.ClientCode.Floors; // templates name its classes
        var complaints = new List<string>();
        void Note(LogKind kind, string text, string? trace)
        {
            lock (complaints)
                complaints.Add(text);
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
                    if (!open.ContainsKey(name))
                        open.Add(name, Bundle.Open(Path.Combine(package, new BundlePlan(name, "", [], [], _ => { }).Path))!);
            var shelf = new Node("shelf");
            shelf.SetActive(false); // windows that wake up look for the running game
            foreach (var bundle in open.Values)
                foreach (var asset in bundle.LoadAll())
                    if (asset is Node template)
                        template.Copy(shelf).DestroyNow();
        }
        finally
        {
            Log.Written -= Note;
        }
        Assert.True(complaints.Count == 0, string.Join("\n", complaints.Take(4)));
    }
}
