namespace Mirevo.Client.Config;

/// <summary>Fills the maps by which rows of tables are found.</summary>
static class RowIndex
{
    /// <summary>Of several rows with one key the last one counts.</summary>
    public static void FillLast<K, TRow>(this Dictionary<K, TRow> index, IEnumerable<TRow> rows, Func<TRow, K> keyOf) where K : notnull
    {
        index.Clear();
        foreach (var row in rows)
            index[keyOf(row)] = row;
    }

    /// <summary>Of several rows with one key the first one counts.</summary>
    public static void FillFirst<K, TRow>(this Dictionary<K, TRow> index, IEnumerable<TRow> rows, Func<TRow, K> keyOf) where K : notnull
    {
        index.Clear();
        foreach (var row in rows)
            index.TryAdd(keyOf(row), row);
    }

    public static void FillGroups<K, TRow>(this Dictionary<K, List<TRow>> index, IEnumerable<TRow> rows, Func<TRow, K> keyOf) where K : notnull
    {
        index.Clear();
        foreach (var row in rows)
            index.ListOf(keyOf(row)).Add(row);
    }

    /// <summary>Makes the list when there is none.</summary>
    public static List<TRow> ListOf<K, TRow>(this Dictionary<K, List<TRow>> index, K key) where K : notnull
    {
        if (!index.TryGetValue(key, out var list))
            index[key] = list = [];
        return list;
    }
}
