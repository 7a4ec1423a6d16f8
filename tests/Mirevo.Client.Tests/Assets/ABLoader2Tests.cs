namespace Mirevo.Client.Tests.Assets;

[Collection(nameof(Game))]
public sealed class ABLoader2Tests : IDisposable
{
    const string A = "artresources/sound/a.ab";

    readonly TestPackage _package = new();

    public ABLoader2Tests()
    {
        _package.AddText("Sound/B", "b");
        _package.AddText("Sound/A", "a", "Sound/B");
        _package.AddTemplate("Scene/Templates/Meadow");
        _package.Open();
        ABLoader2.CreateInstance();
    }

    static ABLoader2 Loader => ABLoader2.Instance;

    public void Dispose() => _package.Dispose();

    [Fact]
    public void LoadsShareBundlesAndCallOnce()
    {
        var ends = new List<string?>();
        void Note(ABRequest request) => ends.Add((request.GetLoadAsset(false) as TextAsset)?.Text);
        var first = Loader.LoadAssetAsync(A, "a", Note);
        var second = Loader.LoadAssetAsync(A, "missing", Note);
        Loader.LoadAssetAsync("nowhere.ab", "a", Note);
        Assert.Equal([null], ends);
        Assert.False(first.isDone);
        _package.Until(() => first.isDone && second.isDone);
        Assert.Equal(["a", null, null], ends.OrderBy(text => text == null));
        Assert.True(TestPackage.Entry("Sound/B").CacheAsset != null);
        Assert.Equal(2, TestPackage.Entry("Sound/B").RefCount);
        Loader.UnloadAsset(A, -2);
        Loader.UnloadUnusedResources(isImmediate: true);
        Assert.True(TestPackage.Entry("Sound/A").CacheAsset == null);
    }

    [Fact]
    public void WhoCannotWaitGetsTheAssetAtOnce()
    {
        var calls = 0;
        var request = Loader.LoadAssetAsync(A, "a", _ => calls++);
        Assert.Equal("a", Assert.IsType<TextAsset>(request.GetLoadAsset(true)).Text);
        Assert.Same(request.GetLoadAsset(true), Loader.LoadAsset(A, "a"));
        _package.Game.Run(5);
        Assert.Equal(1, calls);

        Loader.LoadSceneFromBundle("artresources/scene/templates/meadow.ab", "Assets/Scene/Meadow.scene", SceneMode.Additive);
        Assert.NotNull(Scenes.Loaded("Meadow"));
    }
}
