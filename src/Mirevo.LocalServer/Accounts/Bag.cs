/*
 * Looks up, takes and adds goods as stacks in a save's Items, where Id and InstanceId together
 * pick the stack to change. SurviveTime 0 marks goods owned for good, any other value goods on
 * trial. TryTake and Give change the save in place; Times multiplies awards beforehand.
 */
namespace Mirevo.LocalServer.Accounts;

/// <summary>Counts of goods in a save.</summary>
static class Bag
{
    const uint MostOfOne = 999_999_999;

    public static uint CountOf(this LocalSave save, uint id) => save.Items.FirstOrDefault(item => item.Id == id)?.Count ?? 0;

    /// <summary>Not only on trial.</summary>
    public static bool OwnsForGood(this LocalSave save, uint id) =>
        save.Items.Any(item => item.Id == id && item is { Count: > 0, SurviveTime: 0 });

    /// <summary>After false the request must fail: then what was taken of the price comes back.</summary>
    public static bool TryTake(this LocalSave save, IEnumerable<Consume> price)
    {
        foreach (var part in price)
        {
            // Two parts for one stack work, as the second is checked against what the first has
            // left.
            var item = save.Items.FirstOrDefault(item => item.Id == part.Id && item.InstanceId == part.InstanceId);
            if (item == null || item.Count < part.Count)
                return false;
            item.Count -= part.Count;
            save.Spent[part.Id] = save.Spent.GetValueOrDefault(part.Id) + part.Count;
            if (item.Count == 0)
                save.Items.Remove(item);
        }
        return true;
    }

    public static void Give(this LocalSave save, IEnumerable<Award> awards)
    {
        foreach (var award in awards)
        {
            // Goods for good replace a trial. Two trials keep the longer time and the new count: 1
            // with time 7, then 1 with time 3, leaves 1 with time 7.
            var item = save.Items.FirstOrDefault(item => item.Id == award.Id && item.InstanceId == award.InstanceId);
            if (item == null)
                save.Items.Add(item = new CSDTItem { Id = award.Id, InstanceId = award.InstanceId, SurviveTime = award.SurviveTime });
            else if (item.SurviveTime == 0 && award.SurviveTime != 0)
                continue; // nobody needs to borrow what is his
            else if (item.SurviveTime != 0)
                (item.Count, item.SurviveTime) = (0, award.SurviveTime == 0 ? 0 : Math.Max(item.SurviveTime, award.SurviveTime));
            // Summed as ulong, because uint could wrap round before the cap applies.
            item.Count = (uint)Math.Min((ulong)item.Count + award.Count, MostOfOne);
        }
    }

    /// <summary>The same awards so many times.</summary>
    public static IEnumerable<Award> Times(this IEnumerable<Award> awards, uint count) => awards.Select(award =>
    {
        // A clone, so that the given awards keep their own count.
        var all = award.Clone();
        all.Count = (uint)Math.Min((ulong)award.Count * count, MostOfOne);
        return all;
    });
}
