using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Mirevo.Engine;

/// <summary>One value for each key, without garbage. Copies of it are the same map.</summary>
public readonly struct RawMap<TKey, TValue> : IDisposable where TKey : notnull
{
    readonly Rented<Items> items;

    public RawMap(Lifetime life, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) => items = new(life, file, line);

    public bool IsCreated => items.IsLive;

    public int Count => items.Content.Count;

    public TValue this[TKey key] { get => items.Content[key]; set => items.Content[key] = value; }

    public bool ContainsKey(TKey key) => items.Content.ContainsKey(key);

    public bool TryAdd(TKey key, TValue value) => items.Content.TryAdd(key, value);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => items.Content.TryGetValue(key, out value);

    public bool Remove(TKey key) => items.Content.Remove(key);

    public void Clear() => items.Content.Clear();

    public void Dispose() => items.Return();

    public Dictionary<TKey, TValue>.Enumerator GetEnumerator() => items.Content.GetEnumerator();

    sealed class Items : Dictionary<TKey, TValue>, IRentable;
}
