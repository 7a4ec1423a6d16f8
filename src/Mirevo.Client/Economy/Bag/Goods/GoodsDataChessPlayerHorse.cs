namespace Mirevo.Client.Economy;

/// <summary>What an avatar rides on.</summary>
public class GoodsDataChessPlayerHorse(ItemData baseData, int count) : GoodsData(baseData, count)
{
    public override string ModelPath => ModelVersion("_q1");

    public override string HighModelPath => ModelVersion("_preview");
}
