using Mirevo.Client.Render;
using Mirevo.Engine;

namespace Mirevo.ContentBuilder.Tests;

/// <summary>The content of the game itself, as the build has left it beside the tests.</summary>
public sealed class GameContentTests
{
    static readonly string _package = Path.Combine(AppContext.BaseDirectory, "StreamingAssets");

    /// <summary>Each quality finds its own form of every effect of a match.</summary>
    [Fact]
    public void TheLowestQualityHasLighterEffects()
    {
        const string Effects = "artresources/effect/templates/";
        Open("artresources/effect/library.ab");
        var bundles = BundleEntry.Read(Bundle.Open(Path.Combine(_package, BundlePlan.Folder, "Android_Assetbundles"))!
            .Load<TextAsset>(BundleEntry.ManifestAsset)!.Bytes).Select(entry => entry.Name).ToDictionary(name => name, Open);
        var found = 0;
        foreach (var (name, bundle) in bundles.Where(bundle => bundle.Key.StartsWith(Effects, StringComparison.Ordinal)))
            foreach (var template in bundle.LoadAll().OfType<Node>())
            {
                var key = $"Effect/Templates/{name[Effects.Length..^".ab".Length]}:{template.Name}";
                Assert.Equal((name, false), (LoaderKey.Of(key).Bundle, template.Get<Particles>()!.IsLight));
                var lightKey = key;
                new LowRenderLevelState().ComputeReskey(ref lightKey);
                if (lightKey == key)
                    continue;
                var light = LoaderKey.Of(lightKey);
                Assert.True(bundles[light.Bundle].Load<Node>(light.Asset)!.Get<Particles>()!.IsLight, lightKey);
                found++;
            }
        Assert.True(found > 1000, $"Only {found} effects have a lighter form.");

        static Bundle Open(string name) => Bundle.Open(Path.Combine(_package, new BundlePlan(name, "", [], [], _ => { }).Path))!;
    }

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
            var manifest = Bundle.Open(Path.Combine(_package, BundlePlan.Folder, "Android_Assetbundles"))!;
            var entries = BundleEntry.Read(manifest.Load<TextAsset>(BundleEntry.ManifestAsset)!.Bytes).ToDictionary(entry => entry.Name);
            Assert.True(entries.Count > 80);

            var open = new Dictionary<string, Bundle>();
            foreach (var entry in entries.Values)
                foreach (var name in entry.Dependencies.Append(entry.Name))
                    if (!open.ContainsKey(name))
                        open.Add(name, Bundle.Open(Path.Combine(_package, new BundlePlan(name, "", [], [], _ => { }).Path))!);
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
