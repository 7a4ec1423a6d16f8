/*
 * Copies between native containers and managed arrays. The CopyTo methods check all arguments
 * before the first write, so a refused copy leaves the array unchanged.
 */
using System.Collections;

namespace Mirevo.Client.NativeBinding;

/// <summary>Shared code of the container proxies.</summary>
static class NativeItems
{
    public static void CopyTo<TItems, T>(TItems from, int index, T[] array, int arrayIndex, int count)
        where TItems : struct, INativeItems<T>
    {
        ArgumentNullException.ThrowIfNull(array);
        NotNegative(index, nameof(index));
        NotNegative(arrayIndex, nameof(arrayIndex));
        NotNegative(count, nameof(count));
        // Subtracting avoids the overflow that index + count could cause. Copying 3 from index 2
        // of 4 elements fails, as 2 > 1.
        if (index > from.Count - count || arrayIndex > array.Length - count)
            throw TooMany();
        for (var i = 0; i < count; i++)
            array[arrayIndex + i] = from.getitemcopy(index + i);
    }

    public static void CopyTo<TMap, TKey, T>(TMap from, KeyValuePair<TKey, T>[] array, int arrayIndex)
        where TMap : struct, IDictionary<TKey, T>
    {
        ArgumentNullException.ThrowIfNull(array);
        NotNegative(arrayIndex, nameof(arrayIndex));
        if (arrayIndex > array.Length - from.Count)
            throw TooMany();
        foreach (var key in from.Keys)
            array[arrayIndex++] = new(key, from[key]);
    }

    /// <summary>Copies the values into a fixed array. Ignores values that don't fit.</summary>
    public static void Fill<T>(INativeItems<T> into, IEnumerable values)
    {
        // If there are fewer values than places, the remaining places keep their content.
        var end = into.Count;
        var index = 0;
        foreach (T value in values)
        {
            // Tested before writing, so one surplus value is drawn from the source but not stored.
            // An endless source therefore ends here too.
            if (index == end)
                return;
            into.setitem(index++, value);
        }
    }

    static void NotNegative(int value, string name)
    {
        if (value < 0)
            throw new ArgumentOutOfRangeException(name, "Value is less than zero");
    }

    static ArgumentException TooMany() => new("Number of elements to copy is too large.");
}
