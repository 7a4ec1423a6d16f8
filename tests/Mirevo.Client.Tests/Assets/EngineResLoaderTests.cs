namespace Mirevo.Client.Tests.Assets;

[Collection(nameof(Game))]
public sealed class EngineResLoaderTests : IDisposable
{
    const string Key = "Sound/UI/click";

    readonly TestPackage _package = new();

    public EngineResLoaderTests()
    {
        _package.AddText(Key, "click");
        _package.Open();
    }

    public void Dispose() => _package.Dispose();

    [Theory]
    [InlineData("Sound/UI:chessmove", "artresources/sound/ui.ab", "chessmove")]
    [InlineData("Sound/UI/click", "artresources/sound/ui/click.ab", "click")]
    [InlineData("Sound/UI:some/click", "artresources/sound/ui.ab", "click")]
    [InlineData("Sound/UI:a:b", "artresources/sound/ui.ab", "ui")]
    public void KeyLeadsToABundleAndAnAsset(string key, string bundle, string asset)
    {
        var path = EngineResLoader.GetResABPathByResName(key);
        Assert.Equal((bundle, asset), (path.ABName, path.AssetName));
    }

    [Fact]
    public void LoadUnderWayIsSharedAndCompletedByWhoCannotWait()
    {
        var handle = EngineResLoader.LoadAssetAsync<TextAsset>(Key);
        var calls = new List<EngineResHandle>();
        handle.Callbacks += calls.Add;
        Assert.True(handle.IsLoading);
        Assert.Equal("click", EngineResLoader.LoadAsset<TextAsset>(Key)!.Text);
        Assert.Same(handle, EngineResLoader.GetOrLoadResHandle(Key, sync: false));
        _package.Game.Run(5);
        Assert.Equal([handle], calls);
        Assert.Equal(1, TestPackage.Entry(Key).RefCount);
    }

    [Fact]
    public void WhatNobodyUsesIsForgottenAfterThreeSeconds()
    {
        var (used, kept) = (EngineResLoader.GetOrLoadResHandle(Key, true), EngineResLoader.GetOrLoadResHandle("Sound/missing", true));
        used.IncRef();
        kept.AutoUnload = false;
        _package.Game.Run(10, seconds: 1);
        Assert.Same(used, EngineResLoader.GetResHandle(Key));
        Assert.Same(kept, EngineResLoader.GetResHandle("Sound/missing"));

        used.DecRef();
        _package.Game.Run(2, seconds: 1.4f);
        Assert.Same(used, EngineResLoader.GetResHandle(Key));
        _package.Game.Run(2, seconds: 1.4f);
        Assert.Null(EngineResLoader.GetResHandle(Key));
        Assert.Equal(0, TestPackage.Entry(Key).RefCount);
    }

    [Fact]
    public void NoKeyGivesTheEmptyHandle()
    {
        Assert.Null(EngineResLoader.GetOrLoadResHandle("", true).Asset);
        Assert.Null(EngineResLoader.LoadAsset<TextAsset>(null));
        EngineResLoader.UnloadAsset(null);
    }
}
