namespace Mirevo.Client.Economy;

public class GoodsDataExpression(ItemData baseData, int count) : GoodsData(baseData, count)
{
    public override string ModelPath => "Chat/Expression/" + ModelRes;

    public override string HighModelPath => ModelPath;
}
