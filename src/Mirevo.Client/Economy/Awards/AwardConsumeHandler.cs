namespace Mirevo.Client.Economy;

/// <summary>Puts into the bag what the server gives, and takes out what it takes.</summary>
public static class AwardConsumeHandler
{
    /// <returns>What to show the player.</returns>
    [Pending]
    public static List<GoodsData> AddAward(IEnumerable<Award> awards) =>
        [.. awards.Select(award => GoodsData.Create(award.Id, award.Count)).OfType<GoodsData>()];

    [Pending]
    public static void Consume(IEnumerable<Consume> consumes) { }
}
