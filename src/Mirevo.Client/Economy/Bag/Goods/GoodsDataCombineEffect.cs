namespace Mirevo.Client.Economy;

/// <summary>The effect of pieces that become one.</summary>
public class GoodsDataCombineEffect(ItemData baseData, int count) : GoodsData(baseData, count)
{
    public override string ModelPath => "Effect/Templates/LevelUp:" + ModelRes;

    public override string HighModelPath => ModelPath + "_show";
}
