namespace Mirevo.Client.Config;

/// <summary>Builds indexes of table rows.</summary>
static class RowIndex
{
    /// <summary>If several rows share a key, the last one is used.</summary>
    public static void FillLast<K, TRow>(this Dictionary<K, TRow> index, IEnumerable<TRow> rows, Func<TRow, K> keyOf) where K : notnull
    {
        index.Clear();
        foreach (var row in rows)
            index[keyOf(row)] = row;
    }

    /// <summary>If several rows share a key, the first one is used.</summary>
    public static void FillFirst<K, TRow>(this Dictionary<K, TRow> index, IEnumerable<TRow> rows, Func<TRow, K> keyOf) where K : notnull
    {
        index.Clear();
        foreach (var row in rows)
            index.TryAdd(keyOf(row), row);
    }

    public static void FillGroups<K, TRow>(this Dictionary<K, List<TRow>> index, IEnumerable<TRow> rows, Func<TRow, K> keyOf)
        where K : notnull
    {
        index.Clear();
        foreach (var row in rows)
            index.ListOf(keyOf(row)).Add(row);
    }

    /// <summary>Returns the list of a key, creating it if necessary.</summary>
    public static List<TRow> ListOf<K, TRow>(this Dictionary<K, List<TRow>> index, K key) where K : notnull
    {
        if (!index.TryGetValue(key, out var list))
            index[key] = list = [];
        return list;
    }
}
