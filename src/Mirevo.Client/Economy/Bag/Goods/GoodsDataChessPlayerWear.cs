namespace Mirevo.Client.Economy;

/// <summary>Clothes of an avatar.</summary>
public class GoodsDataChessPlayerWear(ItemData baseData, int count) : GoodsData(baseData, count)
{
    public override string ModelPath => ModelVersion("_q1");

    public override string HighModelPath => ModelVersion("_preview");
}
