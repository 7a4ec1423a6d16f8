namespace Mirevo.Client.Framework;

/// <summary>Keeps the order of equal elements. Fast for lists that are almost sorted.</summary>
public static class InsertionSorter
{
    public static void InsertionSort<T>(this IList<T> list, Comparison<T> comparison)
    {
        for (var i = 1; i < list.Count; i++)
        {
            var key = list[i];
            var place = i;
            for (; place > 0 && comparison(list[place - 1], key) > 0; place--)
                list[place] = list[place - 1];
            list[place] = key;
        }
    }
}
