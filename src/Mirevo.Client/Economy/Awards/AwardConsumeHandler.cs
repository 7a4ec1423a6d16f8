namespace Mirevo.Client.Economy;

/// <summary>Adds awards from the server to the bag, and removes spent items.</summary>
public static class AwardConsumeHandler
{
    /// <returns>The awards, to be shown to the player.</returns>
    [Pending]
    public static List<GoodsData> AddAward(IEnumerable<Award> awards) =>
        [.. awards.Select(award => GoodsData.Create(award.Id, award.Count)).OfType<GoodsData>()];

    [Pending]
    public static void Consume(IEnumerable<Consume> consumes) { }
}
