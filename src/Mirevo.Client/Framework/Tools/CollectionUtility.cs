namespace Mirevo.Client.Framework;

public static class CollectionUtility
{
    /// <summary>The last element takes the place of the removed one.</summary>
    public static void TryRemoveSwapBack<T>(this List<T> list, T value)
    {
        var index = list.IndexOf(value);
        if (index < 0)
            return;
        list[index] = list[^1];
        list.RemoveAt(list.Count - 1);
    }
}
