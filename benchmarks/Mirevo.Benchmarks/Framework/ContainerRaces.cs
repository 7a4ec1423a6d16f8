/*
 * Races the client's containers against their counterparts in the base library. Run builds each
 * pair once and hands Race two actions that do the same work on them, ours first. An action is
 * repeated many times on the same container, so it must end with as many items as it began with,
 * or later runs would measure something else. The two list races share their lists and have to
 * stay in this order.
 */
using Mirevo.Client.Framework;

namespace Mirevo.Benchmarks.Framework;

/// <summary>The fast containers against those of the base library, on what they exist for.</summary>
static class ContainerRaces
{
    /// <summary>
    /// Keep it even: the race of the sorters takes two numbers in each round.
    /// </summary>
    const int Count = 2_000;

    /// <summary>The machine is shared: equal things differ by so much from run to run.</summary>
    const double Equal = 1.1;

    public static void Run(Report report)
    {
        var (fastList, list) = (new FastList<object>(), new List<object>());
        // One object serves for all items, so that no race measures the making of them.
        var item = new object();
        // Clearing comes first, so the lists are left full, with 2,000 items for the next race.
        Race(report, "FastList: clear and refill", () =>
        {
            fastList.Clear();
            for (var i = 0; i < Count; i++)
                fastList.Add(item);
        }, () =>
        {
            list.Clear();
            for (var i = 0; i < Count; i++)
                list.Add(item);
        });
        // Needs the lists as the refill has left them: on an empty one the first removal would
        // fail. Each removal is followed by an addition, so there are always 2,000 items when one
        // is taken out at 1,000, and List has to shift the 999 behind it.
        Race(report, "FastList: remove from the middle", () =>
        {
            for (var i = 0; i < Count; i++)
            {
                fastList.FastRemoveAt(Count / 2);
                fastList.Add(item);
            }
        }, () =>
        {
            for (var i = 0; i < Count; i++)
            {
                list.RemoveAt(Count / 2);
                list.Add(item);
            }
        });

        // Integers keep boxing and references out of this race. Both stacks are empty again after
        // a run, so room that they have kept from the warm-up can be used again.
        var (fastStack, stack) = (new FastStack<int>(), new Stack<int>());
        Race(report, "FastStack: push and pop", () =>
        {
            for (var i = 0; i < Count; i++)
                fastStack.Push(i);
            for (var i = 0; i < Count; i++)
                fastStack.Pop();
        }, () =>
        {
            for (var i = 0; i < Count; i++)
                stack.Push(i);
            for (var i = 0; i < Count; i++)
                stack.Pop();
        });

        var (fastQueue, queue) = (new FastQueue<int>(), new Queue<int>());
        Race(report, "FastQueue: add and pop", () =>
        {
            for (var i = 0; i < Count; i++)
                fastQueue.Add(i);
            for (var i = 0; i < Count; i++)
                fastQueue.Pop();
        }, () =>
        {
            for (var i = 0; i < Count; i++)
                queue.Enqueue(i);
            for (var i = 0; i < Count; i++)
                queue.Dequeue();
        });

        // References this time, where the queues before held integers.
        var (indexedQueue, plainQueue) = (new IndexedQueue<object>(), new Queue<object>());
        Race(report, "IndexedQueue: push and pop", () =>
        {
            for (var i = 0; i < Count; i++)
                indexedQueue.Push(item);
            for (var i = 0; i < Count; i++)
                indexedQueue.Pop();
        }, () =>
        {
            for (var i = 0; i < Count; i++)
                plainQueue.Enqueue(item);
            for (var i = 0; i < Count; i++)
                plainQueue.Dequeue();
        });

        var (bucket, slots) = (new FastBucket<object>(), new Dictionary<int, object>());
        // The bucket chooses its own numbers and the dictionary gets them as keys. The results of
        // Add are not looked at: the removal counts on the numbers 0 to 1,999 being in use, also
        // when the bucket has been emptied before.
        Race(report, "FastBucket: add and remove by number", () =>
        {
            for (var i = 0; i < Count; i++)
                bucket.Add(item);
            for (var i = 0; i < Count; i++)
                bucket.RemoveAt(i);
        }, () =>
        {
            for (var i = 0; i < Count; i++)
                slots.Add(i, item);
            for (var i = 0; i < Count; i++)
                slots.Remove(i);
        });

        var numbers = Enumerable.Range(0, Count).ToArray();
        // The fixed seed gives the same order in each run of the program, so figures can be
        // compared. The numbers are all different, which matters because SortedSet would drop a
        // duplicate and have less to do.
        new Random(1).Shuffle(numbers);
        var (sorter, sorted) = (new FastSorter<int>(), new SortedSet<int>());
        Race(report, "FastSorter: add, then take from both ends", () =>
        {
            foreach (var number in numbers)
                sorter.Add(number);
            // A round takes the least and the greatest, so 2,000 numbers are gone after 1,000
            // rounds. With an odd count the last round would ask an empty sorter for its greatest.
            while (sorter.Count > 0)
            {
                sorter.PopMin();
                sorter.PopMax();
            }
        }, () =>
        {
            foreach (var number in numbers)
                sorted.Add(number);
            while (sorted.Count > 0)
            {
                sorted.Remove(sorted.Min);
                sorted.Remove(sorted.Max);
            }
        });

        var (fastMap, map) = (new FastDictionary<int, int>(), new Dictionary<int, int>());
        // Filled once outside the race, since looking up changes nothing.
        for (var i = 0; i < Count; i++)
        {
            fastMap.Add(i, i);
            map.Add(i, i);
        }
        // Both loops add what they find to it, so that the values looked up are put to use.
        var sum = 0;
        Race(report, "FastDictionary: look up", () =>
        {
            for (var i = 0; i < Count; i++)
                if (fastMap.TryGetValue(i, out var value))
                    sum += value;
        }, () =>
        {
            for (var i = 0; i < Count; i++)
                if (map.TryGetValue(i, out var value))
                    sum += value;
        });
    }

    /// <summary>
    /// The ratio is our time divided by theirs: 11 µs against 10 µs gives 1.1, just at the limit.
    /// </summary>
    static void Race(Report report, string what, Action ours, Action theirs) =>
        report.Limit($"{what}, against the base library", Measure.Ratio(ours, theirs), "times", Equal);
}
