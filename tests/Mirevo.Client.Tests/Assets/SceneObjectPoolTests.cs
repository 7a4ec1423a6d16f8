using System.Runtime.CompilerServices;

namespace Mirevo.Client.Tests.Assets;

[Collection(nameof(Game))]
public sealed class SceneObjectPoolTests : IDisposable
{
    const string Key = "UI/Templates/Common/Row";

    readonly TestPackage _package = new();

    public SceneObjectPoolTests()
    {
        _package.AddTemplate(Key);
        _package.Open();
    }

    public void Dispose() => _package.Dispose();

    [Fact]
    public void ObjectIsParkedAndUsedAgain()
    {
        var parent = new Node("parent");
        var row = SceneObjectPoolMgr.Alloc(Key, parent)!;
        SceneObjectPoolMgr.Recycle(row);
        SceneObjectPoolMgr.Recycle(row);
        Assert.False(row.ActiveSelf);
        Assert.Equal(1, SceneObjectPoolMgr.GetPool(Key).FreeObjCount);

        Assert.Same(row, SceneObjectPoolMgr.Alloc(Key, parent, Vector3.UnitX, Vector3.One, Quaternion.Identity));
        Assert.Equal((parent, true, Vector3.UnitX), (row.Parent, row.ActiveSelf, row.LocalPosition));
        Assert.Equal(Key, SceneObjectPool.GetPoolKeyByGo(row));
        Assert.Null(SceneObjectPoolMgr.Alloc("UI/Templates/Nothing"));
    }

    [Fact]
    public void PoolThatIsNotUsedShrinksAndThenForgetsItsTemplate()
    {
        SceneObjectPoolMgr.PreAlloc(Key, 10);
        var pool = SceneObjectPoolMgr.GetPool(Key);
        var counts = new List<int>();
        for (var i = 0; i < 200; i++)
        {
            _package.Game.Run(seconds: .1f);
            if (counts.LastOrDefault(-1) != pool.FreeObjCount)
                counts.Add(pool.FreeObjCount);
        }
        Assert.Equal([10, 6, 2, 0], counts);
        Assert.True(pool.TemplateInited);
        _package.Game.Run(20, seconds: 1);
        Assert.False(pool.TemplateInited);
    }

    /// <summary>What stands in a window ends with it, and isn't returned. Others of its kind are still in use elsewhere.</summary>
    [Fact]
    public void WhatWasDestroyedIsLetGo()
    {
        var ended = AllocAndDestroy();
        SceneObjectPoolMgr.Alloc(Key);
        _package.Game.Run(100);
        GC.Collect();
        Assert.False(ended.IsAlive);
    }

    /// <summary>Apart from the test, where the compiler would keep it.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference AllocAndDestroy()
    {
        var row = SceneObjectPoolMgr.Alloc(Key)!;
        row.DestroyNow();
        return new WeakReference(row);
    }

    [Fact]
    public void ObjectsThatNoPoolKnowsEnd()
    {
        var row = SceneObjectPoolMgr.Alloc(Key)!;
        SceneObjectPoolMgr.ClearAll();
        SceneObjectPoolMgr.Recycle(row);
        _package.Game.Run();
        Assert.True(row.IsDestroyed);
    }

    [Fact]
    public void PoolsEndWithTheirManager()
    {
        SceneObjectPoolMgr.Recycle(SceneObjectPoolMgr.Alloc(Key));
        SceneObjectPoolMgr.DestroyInstance();
        SceneObjectPoolMgr.CreateInstance();
        Assert.False(SceneObjectPoolMgr.Alloc(Key)!.IsDestroyed);
    }

    [Fact]
    public void PooledObjectsAreTakenOutOfWhatEnds()
    {
        var panel = new Node("panel");
        var rows = new[] { SceneObjectPoolMgr.Alloc(Key, panel)!, SceneObjectPoolMgr.Alloc(Key, panel)! };
        SceneObjectPoolMgr.RecycleRecursively(panel);
        _package.Game.Run();
        Assert.True(panel.IsDestroyed);
        Assert.All(rows, row => Assert.False(row.IsDestroyed));
        Assert.Equal(2, SceneObjectPoolMgr.GetPool(Key).FreeObjCount);
    }

    [Fact]
    public void WhoWaitsForATemplateIsCalledInALaterFrameUnlessCancelled()
    {
        var calls = new List<string>();
        SceneObjectPoolMgr.Instance.AllocAsync(Key, () => calls.Add("first"));
        SceneObjectPoolMgr.Instance.AllocAsync(Key, () => calls.Add("cancelled")).Cancel();
        SceneObjectPoolMgr.Instance.AllocAsync(Key, () =>
        {
            calls.Add("last");
            SceneObjectPoolMgr.Instance.AllocAsync(Key, () => calls.Add("nested"));
        });
        Assert.Empty(calls);
        _package.Until(() => calls.Count >= 3);
        Assert.Equal(["first", "last", "nested"], calls);

        SceneObjectPoolMgr.Instance.AllocAsync(Key, () => calls.Add("after the end"));
        SceneObjectPoolMgr.ClearAll();
        _package.Game.Run(5);
        Assert.Equal(3, calls.Count);
    }
}
