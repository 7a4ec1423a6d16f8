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
}
