/*
 * Checks when the memory system frees memory and that asking for the used amount allocates
 * nothing. With replaces the tiers in the global config by a single one and has the system built
 * anew, so a test can set its own thresholds; Dispose puts the tiers back. Freeing is counted
 * through UnloadDelegate or seen in MemoryThreshBias.
 */
namespace Mirevo.Client.Tests.Render;

[Collection(nameof(Game))]
public sealed class MemoryTests : IDisposable
{
    readonly GameContent _content = new();
    readonly List<MemoryConfig> _tiers = GlobalConfig.Instance.AndroidMemoryConfig.MemConfig;
    /// <summary>
    /// A copy, since _tiers is the config's own list, which With empties.
    /// </summary>
    readonly MemoryConfig[] _before;

    public MemoryTests() => _before = [.. _tiers];

    public void Dispose()
    {
        _tiers.Clear();
        _tiers.AddRange(_before);
        _content.Dispose();
    }

    /// <summary>
    /// Asked for, it also takes what is unused out of the pools, and whoever waits goes on although the game stands still.
    /// </summary>
    [Fact]
    public void WhoAsksForMemoryGetsIt()
    {
        // Thresholds this high are not reached, so memory is freed on request only, and
        // TryUnloadIfNeeded adds nothing to the count later.
        var memory = With(new MemoryConfig { ForceUnloadThresh = int.MaxValue / 2, TryUnloadThresh = int.MaxValue / 2 });
        var times = 0;
        MemoryControlSystem.UnloadDelegate.Add(Count);
        try
        {
            SceneObjectPoolMgr.Recycle(SceneObjectPoolMgr.Alloc("Common/Templates/FloatText"));
            Time.Scale = 0;
            var waiting = memory.StartRoutine(memory.ForceUnloadAndWait())!;
            // Asked for twice before a frame has run, memory is freed once.
            memory.ForceUnload();
            Assert.False(waiting.IsOver);
            _content.Game.Until(() => waiting.IsOver);
            Assert.Equal((1, 0), (times, SceneObjectPoolMgr.GetPool("Common/Templates/FloatText").FreeObjCount));

            memory.TryUnloadIfNeeded();
            _content.Game.Run(5);
            Assert.Equal(1, times);
        }
        finally
        {
            Time.Scale = 1;
            MemoryControlSystem.UnloadDelegate.Remove(Count);
        }

        void Count() => times++;
    }

    /// <summary>What is needed can't be freed: then it is not tried for ever.</summary>
    [Fact]
    public void TheLimitRisesWhenFreeingDidNotHelp()
    {
        // A limit of 1 is still passed after freeing, so it goes up by the step of 7.
        var memory = With(new MemoryConfig { ForceUnloadThresh = 1, TryUnloadThresh = 1, ThreshIncStep = 7, CheckTime = 0 });
        memory.TryUnloadIfNeeded();
        _content.Game.Until(() => memory.MemoryThreshBias > 0);
        Assert.Equal(7, memory.MemoryThreshBias);
    }

    [Fact]
    public void AskingForMemoryCostsNone()
    {
        var used = AppUtil.GetUsedMemory();
        Assert.InRange(used, .5 * Environment.WorkingSet, 2.0 * Environment.WorkingSet);
        // The first call came before the count starts, so what it may set up once is not measured.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 10; i++)
            used += AppUtil.GetUsedMemory();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    MemoryControlSystem With(MemoryConfig tier)
    {
        _tiers.Clear();
        _tiers.Add(tier);
        // The tier has to be in the list before Instance is asked for again and a new system is
        // made.
        MemoryControlSystem.DestroyInstance();
        return MemoryControlSystem.Instance;
    }
}
