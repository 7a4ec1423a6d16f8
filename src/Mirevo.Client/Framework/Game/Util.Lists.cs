/*
 * Helpers that merge duplicate list entries, shorten text and parse number lists. AwardMerge only
 * says which awards are equal and how to add their counts; the generic Merge does the work on the
 * caller's own list.
 */
using System.Diagnostics.CodeAnalysis;

namespace Mirevo.Client.Framework;

public static partial class Util
{
    /// <summary>Combines equal awards in place, at the position of the first one.</summary>
    [return: NotNullIfNotNull(nameof(awds))]
    public static IList<Award>? AwardMerge(IList<Award>? awds) =>
        Merge(awds, static award => (award.Id, award.InstanceId), static (kept, other) => kept.Count += other.Count);

    /// <summary>Always 0: awards and prices have no extra values.</summary>
    public static int GetAwardPara(object? awd, int key) => 0;

    public static int GetConsumePara(object? con, int key) => 0;

    /// <summary>Removes a suffix.</summary>
    public static string RemoveLastStr(string old, string endStr) =>
        endStr != "" && old.EndsWith(endStr, StringComparison.Ordinal) ? old[..^endStr.Length] : old;

    /// <summary>Logs and skips anything that isn't a number.</summary>
    public static List<int> ToIntList(string target, char split)
    {
        var numbers = new List<int>();
        // An empty target still gives one empty piece, so it is logged once and the result is an
        // empty list.
        foreach (var piece in target.Split(split))
        {
            if (int.TryParse(piece, out var number))
                numbers.Add(number);
            else
                Log.Error($"Parse int failed. s: {piece}, target {target}");
        }
        return numbers;
    }

    /// <summary>
    /// The add callback must change the kept object itself, because its result isn't written back
    /// to the list. The list must allow removal if it has duplicates. Awards A, B, A with counts 1,
    /// 2, 3 become A with 4 and B with 2.
    /// </summary>
    internal static IList<T>? Merge<T>(IList<T>? list, Func<T, (uint, string)> identity, Action<T, T> add)
    {
        if (list == null)
            return null;
        var first = new Dictionary<(uint, string), T>();
        for (var i = 0; i < list.Count; i++)
        {
            if (first.TryAdd(identity(list[i]), list[i]))
                continue;
            add(first[identity(list[i])], list[i]);
            // The next item moves into the freed place, so the index steps back to keep the loop
            // from skipping it.
            list.RemoveAt(i--);
        }
        return list;
    }
}
