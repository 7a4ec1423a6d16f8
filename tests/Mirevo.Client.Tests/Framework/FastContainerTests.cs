/*
 * Checks the framework's small containers: list, queues, bucket, dictionary, sorter and byte
 * buffer. Each test builds its own containers and asserts on slots, capacities and refusals as
 * well as contents, so a change of growth or slot reuse shows up here. Steps within a test build
 * on each other, since a later expectation counts on the slots that earlier calls filled or freed.
 * Calls joined by && or || in one assert run left to right, and the second runs only if the first
 * gave the expected answer.
 */
namespace Mirevo.Client.Tests.Framework;

public class FastContainerTests
{
    [Fact]
    public void FastListKeepsOrderOrFillsTheGap()
    {
        var list = new FastList<string>(new[] { "a", "b", "c" });
        list.RemoveAt(0);
        Assert.Equal(["b", "c", "c"], list.InnerArray); // the slot behind the end keeps its content
        // The insert makes b, x, c. FastRemoveAt then fills the gap at 0 with the last element and
        // nulls the slot it came from, giving c, x.
        list.Insert(1, "x");
        list.FastRemoveAt(0);
        Assert.Equal(["c", "x"], list);
        Assert.Null(list.InnerArray[2]);
        Assert.Throws<ArgumentOutOfRangeException>(() => list.RemoveAt(2));

        var grown = new FastList<int>();
        grown.AddRange(new[] { 1, 2, 3, 4, 5, 6, 7, 8 });
        Assert.Equal(16, grown.InnerArray.Length); // one spare slot is asked for
        // Adding inside the loop is the point: the enumerator must not throw when the list changes
        // under it.
        foreach (var number in grown)
            if (number == 8)
                grown.Add(9);
        // Clear only sets the count back. The old numbers stay readable by index, here 1 in slot 0
        // and 9 in slot 8.
        grown.Clear();
        Assert.Equal((0, 1, 9), (grown.Count, grown[0], grown[8]));
        Assert.Equal($"{typeof(FastList<int>)}: 1, 2", new FastList<int>(new[] { 1, 2 }).ToString());
    }

    [Fact]
    public void QueuesKeepTheirOrderAroundTheEndOfTheRing()
    {
        var queue = new FastQueue<char>(2);
        queue.Add('a');
        queue.Add('b');
        Assert.Equal('a', queue.Pop());
        // With a popped, c goes round into the first slot. The ring is then full, so d forces
        // growth while the content is wrapped, and the order must survive the copy.
        queue.Add('c');
        queue.Add('d');
        Assert.Equal((4, 'd'), (queue.Capacity, queue.PeekTail()));
        Assert.Equal("bcd", new string(queue.ToArray()));
        queue.FastClear();
        Assert.Throws<InvalidOperationException>(() => queue.Pop());
    }

    [Theory]
    [InlineData(0, "xab")]
    [InlineData(1, "axb")]
    [InlineData(5, "abx")]
    public void IndexedQueueInsertsAnywhere(int position, string expected)
    {
        var queue = new IndexedQueue<char>(3);
        queue.Push('-');
        queue.Push('-');
        queue.Push('a'); // in the last slot of the ring
        queue.Pop();
        queue.Pop();
        queue.Push('b');
        queue.Insert(position, 'x');
        Assert.Equal(expected, new string(queue.ToArray()));
    }

    [Fact]
    public void IndexedQueueRemovesByPositionValueAndTest()
    {
        var queue = new IndexedQueue<int>();
        for (var i = 1; i <= 7; i++)
            queue.Push(i);
        // 2 goes by position and 7 by value, which leaves 1, 3, 4, 5, 6. Position 5 is then just
        // past the end.
        Assert.True(queue.RemoveAt(1) && queue.Remove(7));
        Assert.False(queue.RemoveAt(5) || queue.Remove(9));
        Assert.Equal(2, queue.RemoveAll(number => number % 2 == 0));
        Assert.Equal([1, 3, 5], queue.ToArray());
        Assert.Equal([3, 5], queue.FindAll(number => number > 2));
        Assert.Equal(3, queue.FindFirst(number => number > 2));
        queue.Clear();
        // Popping an empty IndexedQueue gives the default value, unlike FastQueue, which throws.
        Assert.Equal(0, queue.Pop());
        // Empty results share one array instance.
        Assert.Same(queue.ToArray(), queue.FindAll(_ => true));
    }

    [Fact]
    public void BucketReusesSlotsLastFreedFirst()
    {
        var bucket = new FastBucket<string>();
        // Taking slot 5 in an empty bucket puts 0 to 4 on the free list, with 4 on top. The adds
        // therefore get 4, 3, 2, 1, 0 and only then the new slot 6.
        bucket.InsertAt("five", 5);
        Assert.Equal([4, 3, 2, 1, 0, 6], Enumerable.Range(0, 6).Select(i => bucket.Add($"{i}")));
        Assert.Equal(8, bucket.Capacity);
        bucket.Add("last");
        Assert.Equal(16, bucket.Capacity);

        Assert.True(bucket.Remove("3") && bucket.SafeRemoveAt(5, "five"));
        Assert.False(bucket.SafeRemoveAt(5, "five") || bucket.SafeRemoveAt(9, "x"));
        // Slot 1 is taken out of the free list by number, so the next add must get 5 and not 1
        // again.
        bucket.InsertAt("again", 1);
        Assert.Equal(5, bucket.Add("new"));
        var items = new FastList<string>();
        bucket.Enumerate(items);
        Assert.Equal(["4", "again", "2", "1", "0", "new", "5", "last"], items);
        // Slot 8 is within the capacity of 16 but was never filled, and reading it throws.
        Assert.Throws<IndexOutOfRangeException>(() => bucket[8]);
        bucket.FastClear();
        Assert.Equal(0, bucket.Add("first"));
    }

    [Fact]
    public void DictionaryHoldsOneKeyPerSlot()
    {
        var map = new FastDictionary<int, string>();
        Assert.True(map.Add(5, "a") && map.Add(-1, "b"));
        // 4101 is 5 + 4096 and falls into the slot of 5. A second key is refused there rather than
        // chained, and lookups compare the key itself.
        Assert.False(map.Add(5, "c") || map.Add(4101, "d") || map.ContainsKey(4101));
        Assert.Equal(("a", "b"), (map[5], map[-1]));
        Assert.True(map.Remove(5));
        Assert.False(map.TryGetValue(5, out _));
        Assert.Throws<IndexOutOfRangeException>(() => map[4101]);
    }

    [Fact]
    public void SorterGivesBothEndsAndUsesFreedRoom()
    {
        var sorter = new FastSorter<int>();
        foreach (var number in new[] { 3, 1, 4, 2 })
            sorter.Add(number);
        Assert.Equal(1, sorter.PopMin());
        // The popped 1 left room, so four elements still fit a capacity of 4. The next add is the
        // fifth and doubles it.
        sorter.Add(9);
        Assert.Equal(4, sorter.Capacity);
        sorter.Add(0);
        Assert.Equal((8, 0, 9), (sorter.Capacity, sorter.PopMin(), sorter.PopMax()));
        Assert.Equal([2, 3, 4], Enumerable.Range(0, 3).Select(_ => sorter.PopMin()));
        Assert.Throws<InvalidOperationException>(() => sorter.PopMax());

        var random = new FastRandom();
        var numbers = Enumerable.Range(0, 500).Select(_ => random.NextInt(100)).ToArray();
        foreach (var number in numbers)
            sorter.Add(number);
        Assert.Equal(numbers.Order(), numbers.Select(_ => sorter.PopMin()));
    }

    [Fact]
    public void QueueBufferMovesItsBytesOnlyWhenNobodyReadsThem()
    {
        var buffer = new QueueBuffer(8);
        // Two bytes remain in the middle of the buffer with two free places behind them. Three
        // more fit only after the rest is moved to the front, which LockRead forbids.
        Assert.True(buffer.Enqueue([1, 2, 3, 4, 5, 6]) && buffer.Dequeue(4));
        buffer.LockRead = true;
        Assert.False(buffer.Enqueue([7, 8, 9]) || buffer.Dequeue(1));
        buffer.LockRead = false;
        Assert.True(buffer.Enqueue([7, 8, 9]));
        var read = new byte[6];
        // Five bytes are held, so asking for six fails and takes nothing out. The next call still
        // gets all five.
        Assert.False(buffer.Dequeue(read, 0, 6));
        Assert.True(buffer.Dequeue(read, 1, 5));
        Assert.Equal([0, 5, 6, 7, 8, 9], read);
        Assert.True(buffer.Empty);
    }
}
