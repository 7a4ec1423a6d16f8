namespace Mirevo.Client.Economy;

/// <summary>A tool that an avatar holds.</summary>
public class GoodsDataChessPlayerWeapon(ItemData baseData, int count) : GoodsData(baseData, count)
{
    public override string ModelPath => ModelVersion("_q1");

    public override string HighModelPath => ModelVersion("_preview");
}
