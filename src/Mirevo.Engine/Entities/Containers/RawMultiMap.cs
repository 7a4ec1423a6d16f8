using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Mirevo.Engine;

/// <summary>Any number of values for each key, in the order of their adding, without garbage. Copies of it are the same map.</summary>
public readonly struct RawMultiMap<TKey, TValue> : IDisposable where TKey : notnull
{
    readonly Rented<Items> items;

    public RawMultiMap(Lifetime life, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) => items = new(life, file, line);

    public bool IsCreated => items.IsLive;

    /// <summary>Of all values.</summary>
    public int Count => items.Content.Count;

    /// <summary>Every key once.</summary>
    public Dictionary<TKey, (int First, int Last)>.KeyCollection Keys => items.Content.Chains.Keys;

    public void Add(TKey key, TValue value) => items.Content.Add(key, value);

    public bool ContainsKey(TKey key) => items.Content.Chains.ContainsKey(key);

    public int CountOf(TKey key)
    {
        var count = 0;
        foreach (var _ in Values(key))
            count++;
        return count;
    }

    /// <summary>The values of one key. They may be changed in place; <see cref="Remove(TKey, TValue)"/> ends the walk.</summary>
    public ValueWalk Values(TKey key) => new(items.Content, key);

    /// <summary>Removes the first such value of the key.</summary>
    public bool Remove(TKey key, TValue value) => items.Content.Remove(key, value);

    /// <summary>Removes all values of the key.</summary>
    public bool Remove(TKey key) => items.Content.Remove(key);

    public void Clear() => items.Content.Clear();

    public void Dispose() => items.Return();

    public struct ValueWalk
    {
        readonly Items items;
        int next, current;

        internal ValueWalk(Items items, TKey key)
        {
            this.items = items;
            next = items.Chains.TryGetValue(key, out var chain) ? chain.First : -1;
        }

        public readonly ref TValue Current => ref items.Links[current].Value;

        public readonly ValueWalk GetEnumerator() => this;

        public bool MoveNext()
        {
            if (next < 0)
                return false;
            current = next;
            next = items.Links[current].Next;
            return true;
        }
    }

    /// <summary>Chains of values through one array, so that no key needs a list of its own.</summary>
    internal sealed class Items : IRentable
    {
        public readonly Dictionary<TKey, (int First, int Last)> Chains = [];
        public (TValue Value, int Next)[] Links = new (TValue, int)[16];
        int used, free = -1;

        public int Count { get; private set; }

        public void Add(TKey key, TValue value)
        {
            var link = free;
            if (link >= 0)
                free = Links[link].Next;
            else if ((link = used++) == Links.Length)
                Array.Resize(ref Links, used * 2);
            Links[link] = (value, -1);

            ref var chain = ref CollectionsMarshal.GetValueRefOrAddDefault(Chains, key, out var isKnown);
            if (isKnown)
                Links[chain.Last].Next = link;
            else
                chain.First = link;
            chain.Last = link;
            Count++;
        }

        public bool Remove(TKey key, TValue value)
        {
            ref var chain = ref CollectionsMarshal.GetValueRefOrNullRef(Chains, key);
            if (Unsafe.IsNullRef(ref chain))
                return false;
            for (int link = chain.First, before = -1; link >= 0; before = link, link = Links[link].Next)
            {
                if (!EqualityComparer<TValue>.Default.Equals(Links[link].Value, value))
                    continue;
                var next = Links[link].Next;
                if (before >= 0)
                    Links[before].Next = next;
                else
                    chain.First = next;
                if (next < 0)
                    chain.Last = before;
                if (chain.First < 0)
                    Chains.Remove(key);
                Release(link);
                return true;
            }
            return false;
        }

        public bool Remove(TKey key)
        {
            if (!Chains.Remove(key, out var chain))
                return false;
            for (int link = chain.First, next; link >= 0; link = next)
            {
                next = Links[link].Next;
                Release(link);
            }
            return true;
        }

        public void Clear()
        {
            Chains.Clear();
            Links.AsSpan(0, used).Clear();
            (used, free, Count) = (0, -1, 0);
        }

        void Release(int link)
        {
            Links[link] = (default!, free);
            free = link;
            Count--;
        }
    }
}
