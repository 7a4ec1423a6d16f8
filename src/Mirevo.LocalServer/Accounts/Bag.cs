namespace Mirevo.LocalServer.Accounts;

/// <summary>Counts of goods in a save. A price is taken as a whole or not at all.</summary>
static class Bag
{
    const uint MostOfOne = 999_999_999;

    public static uint CountOf(this LocalSave save, uint id) => save.Items.FirstOrDefault(item => item.Id == id)?.Count ?? 0;

    public static bool TryTake(this LocalSave save, IReadOnlyCollection<Consume> price)
    {
        foreach (var part in price.GroupBy(part => part.Id))
        {
            if (save.CountOf(part.Key) < part.Sum(one => (long)one.Count))
                return false;
        }
        foreach (var part in price)
        {
            var item = save.Items.First(item => item.Id == part.Id);
            item.Count -= part.Count;
            if (item.Count == 0)
                save.Items.Remove(item);
        }
        return true;
    }

    public static void Give(this LocalSave save, IEnumerable<Award> awards)
    {
        foreach (var award in awards)
        {
            var item = save.Items.FirstOrDefault(item => item.Id == award.Id && item.InstanceId == award.InstanceId);
            if (item == null)
                save.Items.Add(item = new CSDTItem { Id = award.Id, InstanceId = award.InstanceId, SurviveTime = award.SurviveTime });
            item.Count = (uint)Math.Min((ulong)item.Count + award.Count, MostOfOne);
        }
    }
}
