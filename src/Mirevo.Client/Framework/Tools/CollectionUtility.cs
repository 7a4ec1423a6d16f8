namespace Mirevo.Client.Framework;

public static class CollectionUtility
{
    /// <summary>Moves the last element to the position of the removed one.</summary>
    public static void TryRemoveSwapBack<T>(this List<T> list, T value)
    {
        var index = list.IndexOf(value);
        if (index < 0)
            return;
        list[index] = list[^1];
        list.RemoveAt(list.Count - 1);
    }

    /// <summary>
    /// Brings every distinct value to the front, once, and returns how many there are. Copies give way to the last
    /// elements, so the order changes. For short lists: it compares each with each.
    /// </summary>
    public static int ConvertToUniqueArray<T>(this Span<T> array)
    {
        var count = array.Length;
        for (var i = 0; i < count; i++)
            for (var k = i + 1; k < count;)
            {
                if (EqualityComparer<T>.Default.Equals(array[k], array[i]))
                    array[k] = array[--count];
                else
                    k++;
            }
        return count;
    }
}
