using Mirevo.Client.Framework;

namespace Mirevo.Benchmarks.Framework;

/// <summary>The fast containers against those of the base library, on what they exist for.</summary>
static class ContainerRaces
{
    const int Count = 2_000;

    /// <summary>The machine is shared: equal things differ by so much from run to run.</summary>
    const double Equal = 1.05;

    public static void Run(Report report)
    {
        var (fastList, list) = (new FastList<object>(), new List<object>());
        var item = new object();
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

        var (fastMap, map) = (new FastDictionary<int, int>(), new Dictionary<int, int>());
        for (var i = 0; i < Count; i++)
        {
            fastMap.Add(i, i);
            map.Add(i, i);
        }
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

    static void Race(Report report, string what, Action ours, Action theirs) =>
        report.Limit($"{what}, against the base library", Measure.Ratio(ours, theirs), "times", Equal);
}
