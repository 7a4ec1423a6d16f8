namespace Mirevo.Client.Tests.Framework;

public class BufferTests
{
    [Fact]
    public void RingGrowsAroundItsSeamAndInsertsAnywhere()
    {
        var ring = new RingBuffer<int>();
        var expected = new List<int>();
        Assert.False(ring.Pop());
        var random = new FastRandom();
        for (var i = 0; i < 2000; i++)
        {
            var place = random.NextInt(expected.Count + 1);
            if (random.NextInt(10) < 6)
            {
                ring.Insert(place, i);
                expected.Insert(place, i);
            }
            else
            {
                ring.RemoveAt(place);
                if (place < expected.Count)
                    expected.RemoveAt(place);
            }
        }
        Assert.Equal(expected, Enumerable.Range(0, ring.Count).Select(i => ring[i]));
        Assert.Equal(expected[0], ring.Peek());
        Assert.True(ring.Capacity >= 128);
    }

    [Fact]
    public void AllocatorHandsItsArraysOutAgain()
    {
        var first = BufferAllocator.Alloc(100);
        Assert.Equal(128, first.Length);
        BufferAllocator.Free(first);
        Assert.Same(first, BufferAllocator.Alloc(70));
        BufferAllocator.Free(new byte[100]); // not one of its own
        Assert.Same(BufferAllocator.Alloc(0), BufferAllocator.Alloc(-1));
        Assert.Equal((64, 128), (BufferAllocator.MakePow2(64), BufferAllocator.MakePow2(65)));
    }

    [Fact]
    public void UniqueArrayUsesTheOldestFreeNumber()
    {
        var items = new UniqueArray<Stream>(2);
        var first = new MemoryStream();
        Assert.Equal([0, 1, 2], new[] { items.Add(first), items.Add(new MemoryStream()), items.Add(new MemoryStream()) });
        items.Remove(0);
        Assert.False(first.CanRead);
        Assert.Equal((7, 3), (items.Length, items.Add(new MemoryStream())));
        items.RemoveAll();
        Assert.Equal(0, items.Add(new MemoryStream()));
    }

    [Fact]
    public void GridKeepsWhatFitsItsNewSize()
    {
        var grid = Array2D<int>.Clone(new[,] { { 1, 4 }, { 2, 5 }, { 3, 6 } });
        Assert.Equal((3, 2, 6), (grid.Width, grid.Height, grid[2, 1]));
        grid.Resize(2, 3);
        Assert.Equal([1, 2, 4, 5, 0, 0], grid.InnerArray);
        Assert.False(grid.IsValid(2, 0));
    }
}
