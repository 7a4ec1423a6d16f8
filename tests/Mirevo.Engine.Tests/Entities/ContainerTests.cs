namespace Mirevo.Engine.Tests.Entities;

public class ContainerTests
{
    [Fact]
    public void AHandleEndsWithItsContainerAndNeverReachesTheNextOne()
    {
        var frame = new RawList<int>(Lifetime.Frame);
        var kept = new RawList<int>(Lifetime.Persistent);
        var copy = kept;
        frame.Add(1);
        kept.Add(2);

        Rental.EndFrame();
        Assert.False(frame.IsCreated);
        var next = new RawList<int>(Lifetime.Persistent);
        Assert.Equal(0, next.Count);
        Assert.Throws<InvalidOperationException>(() => frame.Add(3));
        frame.Dispose();
        Assert.True(next.IsCreated, "disposing an old handle does nothing");

        Assert.Equal(2, copy[0]);
        kept.Dispose();
        Assert.False(copy.IsCreated || default(RawList<int>).IsCreated);
        next.Dispose();
    }

    [Fact]
    public void AMultiMapKeepsTheOrderOfEachKeyThroughRemovals()
    {
        using var map = new RawMultiMap<string, int>(Lifetime.Persistent);
        foreach (var value in new[] { 1, 2, 3, 2 })
            map.Add("a", value);
        map.Add("b", 9);

        Assert.True(map.Remove("a", 2) && map.Remove("a", 1));
        Assert.False(map.Remove("a", 7) || map.Remove("c", 1));
        map.Add("a", 4);
        Assert.Equal([3, 2, 4], Values("a"));
        Assert.Equal((4, 3), (map.Count, map.CountOf("a")));

        Assert.True(map.Remove("a", 4) && map.Remove("a", 2) && map.Remove("a", 3));
        Assert.False(map.ContainsKey("a"));
        Assert.Equal(["b"], map.Keys);
        map.Remove("b");
        Assert.Equal(0, map.Count);

        List<int> Values(string key)
        {
            var values = new List<int>();
            foreach (var value in map.Values(key))
                values.Add(value);
            return values;
        }
    }
}
