namespace Mirevo.LocalServer;

/// <summary>Boxes that give everything in them. What the player has already isn't given again, and makes them cheaper.</summary>
sealed class SetBoxes(Tables tables)
{
    /// <summary>What is in it for somebody who has nothing of it; empty for other goods.</summary>
    public IEnumerable<RandChestAward> ContentsOf(uint box) => tables.Prop(box) is { Reductionswitch: true } chest
        ? tables.ChestAwards.Datas.Where(row => row.PoolId == chest.PoolId) : [];

    public IEnumerable<RandChestAward> MissingOf(LocalSave save, uint box) =>
        ContentsOf(box).Where(row => !save.OwnsForGood(row.AwardItem.Id));

    /// <summary>Of the sum of its contents; 0 for other goods.</summary>
    public uint ReductionFor(LocalSave save, uint box) => PriceOf(ContentsOf(box)) - PriceOf(MissingOf(save, box));

    public static uint PriceOf(IEnumerable<RandChestAward> contents) =>
        (uint)contents.Sum(static row => row.AwardItem.Count * row.Reduction);
}
