namespace Mirevo.Client.Economy;

/// <summary>An opened chest with what was in it.</summary>
public class CommonOpenBoxViweData
{
    /// <summary>Tells it apart from the others that were opened together.</summary>
    public int index;
    public GoodsData boxData;
    public List<GoodsData> awardData = [];

    public static CommonOpenBoxViweData Creat(int index, GoodsData boxData, List<GoodsData> awardData) =>
        new() { index = index, boxData = boxData, awardData = awardData };

    /// <summary>In the order in which they were opened.</summary>
    public static List<CommonOpenBoxViweData> Of(IEnumerable<AwardConsumeHandler.AppendAward> awards, GoodsData box) =>
    [
        .. awards.GroupBy(applied => applied.award.SourceIdx)
            .Select(chest => Creat((int)chest.Key, box, GoodsData.Create([.. chest.Select(applied => applied.award)])))
            .Where(chest => chest.awardData.Count > 0),
    ];
}
