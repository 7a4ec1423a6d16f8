namespace Mirevo.LocalServer.Talk;

/// <summary>Keeps a list short in which several people leave something.</summary>
static class FairShare
{
    /// <summary>After each new entry: whoever has most of them loses the oldest, so that nobody pushes out those of others.</summary>
    public static void Trim<T>(IList<T> list, Func<T, string> owner, int most, int mostOfOne)
    {
        var largest = list.GroupBy(owner).MaxBy(static own => own.Count())!;
        if (list.Count > most || largest.Count() > mostOfOne)
            list.Remove(largest.First());
    }
}
