namespace Mirevo.Client.Tests.Assets;

[Collection(nameof(Game))]
public sealed class ABLoaderTests : IDisposable
{
    const string A = "Sound/A", B = "Sound/B", C = "Sound/C";

    readonly TestPackage _package = new();

    public ABLoaderTests()
    {
        _package.AddText(B, "b");
        _package.AddText(A, "a", B);
        _package.AddText(C, "c", B);
        _package.AddTemplate("Scene/Templates/Meadow");
        _package.Open();
    }

    static ABLoader Loader => ABLoader.Instance;

    public void Dispose() => _package.Dispose();

    static int[] Counts() => [TestPackage.Entry(A).RefCount, TestPackage.Entry(B).RefCount];

    [Fact]
    public void EveryLoadTakesAReferenceToAllThatItNeeds()
    {
        Assert.Equal("a", Text(Loader.LoadAssetSync("ArtResources/Sound/A.ab", "a")));
        Loader.LoadAssetSync("ArtResources/Sound/A.ab", "missing");
        Assert.Equal([2, 2], Counts());
        Loader.UnloadAsset("ArtResources/Sound/B.ab");
        for (var i = 0; i < 3; i++)
            Loader.UnloadAsset("ArtResources/Sound/A.ab");
        Assert.Equal([0, 0], Counts());

        ABLoaderVersion.Instance.UpdateEntry("artresources/sound/a.ab", ["artresources/sound/c.ab"]); // an update needs something else
        Loader.LoadAssetSync("ArtResources/Sound/A.ab", "a");
        Loader.UnloadAsset("ArtResources/Sound/A.ab");
        Assert.Equal(0, TestPackage.Entry(C).RefCount);
    }

    [Fact]
    public void LoadsOfOneBundleShareItsFileAndASynchronousOneEndsTheWait()
    {
        var ends = 0;
        var first = Loader.LoadAssetAsync(A, "a", false, null, _ => ends++);
        Assert.Null(first.Asset); // "Sound/A" is no bundle
        first = Loader.LoadAssetAsync("artresources/sound/a.ab", "a", false, null, _ => ends++);
        var second = Loader.LoadAssetAsync("artresources/sound/a.ab", "a", false, null, _ => ends++);
        Assert.True(first.KeepWaiting && second.KeepWaiting);
        var third = Loader.LoadAssetSync("artresources/sound/a.ab", "a");
        _package.Until(() => !first.KeepWaiting && !second.KeepWaiting);
        Assert.Equal(3, ends);
        Assert.Same(third.Asset, first.Asset);
        Assert.Same(third.Asset, second.Asset);
        Assert.Equal([3, 3], Counts());
    }

    [Fact]
    public void CleanUpWaitsForLoadsAndKeepsWhatIsSharedAndInUse()
    {
        var load = Loader.LoadAssetAsync("artresources/sound/a.ab", "a", false, null, null);
        var sweep = Loader.UnloadUnusedAssets()!;
        var late = (ABLoaderRequest?)null;
        _package.Until(() =>
        {
            if (Loader.IsUnloadingUnusedAssets)
                late ??= Loader.LoadAssetAsync("artresources/sound/c.ab", "c", false, null, null);
            return sweep.IsOver;
        });
        Assert.Equal("a", Text(load));
        Assert.True(TestPackage.Entry(A).CacheAsset == null); // nothing else needs it: its file is read again when need be
        Assert.True(TestPackage.Entry(B).CacheAsset != null);
        _package.Until(() => !late!.KeepWaiting);
        Assert.Equal("c", Text(late!));

        sweep = Loader.UnloadUnusedAssets()!;
        _package.Game.Run(2);
        var second = Loader.UnloadUnusedAssets()!;
        _package.Until(() => sweep.IsOver);
        late = Loader.LoadAssetAsync("artresources/sound/c.ab", "c", false, null, null); // while the second one is still at it
        _package.Until(() => second.IsOver && !late.KeepWaiting);
        Assert.Equal("c", Text(late));

        Loader.UnloadAllAssets();
        sweep = Loader.UnloadUnusedAssets()!;
        _package.Until(() => sweep.IsOver);
        Assert.All(ABLoaderVersion.Instance.Entries.Values, entry => Assert.True(entry.CacheAsset == null));
    }

    [Fact]
    public void LoadThatIsStoppedGivesItsReferencesBackAndNeverCalls()
    {
        var request = Loader.LoadAssetAsync("artresources/sound/a.ab", "a", false, null, _ => Assert.Fail("called"));
        Loader.StopRequest(request, decRef: true);
        Assert.Equal([0, 0], Counts());
        Assert.False(request.KeepWaiting);
        Loader.StopRequest(request, decRef: true);
        Assert.Equal([0, 0], Counts());
        Assert.Equal(["Stop error"], _package.TakeLog());
        var sweep = Loader.UnloadUnusedAssets()!; // the count of running loads is right again
        _package.Until(() => sweep.IsOver);
    }

    [Fact]
    public void DamagedOrMissingBundleCostsOneLineAndNoMore()
    {
        var bytes = File.ReadAllBytes(_package[_package.FileOf(A)]);
        _package.Write(_package.FileOf(A), bytes[..(bytes.Length / 2)]);
        File.Delete(_package[_package.FileOf(C)]);
        Assert.Null(Loader.LoadAssetSync("artresources/sound/a.ab", "a").Asset);
        Assert.Single(_package.TakeLog());
        var missing = Loader.LoadAssetAsync("artresources/sound/c.ab", "c", false, null, null);
        _package.Until(() => !missing.KeepWaiting);
        Assert.Null(missing.Asset);
        Assert.Single(_package.TakeLog());
        _package.Write(_package.FileOf(A), bytes);
        Assert.Equal("a", Text(Loader.LoadAssetSync("artresources/sound/a.ab", "a")));
    }

    [Fact]
    public void SceneMayWaitAtTheDoorUntilItIsLetIn()
    {
        var request =
            Loader.LoadSceneAsync("artresources/scene/templates/meadow.ab", null, SceneMode.Additive, null, allowActivation: false);
        _package.Until(() => !request.KeepWaiting);
        _package.Game.Run(3);
        Assert.Null(Scenes.Loaded("Meadow"));
        var load = Assert.IsType<SceneLoad>(request.AsyncLoadOpt);
        load.AllowActivation = true;
        _package.Until(() => load.IsDone);
        Assert.Same(load.Scene, Scenes.Find("Meadow"));
        Assert.True(EngineResLoader.UnloadScene("Scene/Templates/Meadow"));
        Assert.Null(Scenes.Find("Meadow"));
    }

    [Fact]
    public void MissingManifestLeavesWhatWasKnown()
    {
        File.Delete(ABPlatform.Instance.GetAssetbundleManifestFile());
        Loader.Reload();
        Assert.StartsWith("Cannot find manifest url: ", Assert.Single(_package.TakeLog()));
        Assert.Equal("a", Text(Loader.LoadAssetSync("artresources/sound/a.ab", "a")));
    }

    [Fact]
    public void EntryListTellsWhatBundlesHold()
    {
        var version = ABLoaderVersion.Instance;
        Assert.True(version.HasAsset("sound/a:icon") && version.HasAsset("sound/a"));
        Assert.False(version.HasAsset("sound/a:other") || version.HasAsset("sound/z") || version.HasAsset(""));
        Assert.Equal(2, TestPackage.Entry(B).DependedCount);
    }

    static string? Text(ABLoaderRequest request) => (request.Asset as TextAsset)?.Text;
}
