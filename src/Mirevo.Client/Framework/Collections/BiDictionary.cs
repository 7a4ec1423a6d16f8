namespace Mirevo.Client.Framework;

/// <summary>
/// A dictionary that can also find the key of a value. Use only the members declared here, which keep both directions in sync.
/// </summary>
public class BiDictionary<T1, T2> : Dictionary<T1, T2> where T1 : notnull where T2 : notnull
{
    readonly Dictionary<T2, T1> _reverseMap = [];

    /// <summary>Neither of the two may exist yet.</summary>
    public new void Add(T1 item1, T2 item2)
    {
        if (ContainsKey(item1))
            throw new ArgumentException($"{item1} already exists.", nameof(item1));
        _reverseMap.Add(item2, item1);
        base.Add(item1, item2);
    }

    public void Remove(T1 item1, T2 item2)
    {
        Remove(item1);
        _reverseMap.Remove(item2);
    }

    public new void Clear()
    {
        base.Clear();
        _reverseMap.Clear();
    }

    public T1 GetReversed(T2 key) => _reverseMap[key];

    public bool TryGetValueReversed(T2 key, out T1? value) => _reverseMap.TryGetValue(key, out value);
}
