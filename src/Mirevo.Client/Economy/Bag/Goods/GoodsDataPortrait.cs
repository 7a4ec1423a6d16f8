namespace Mirevo.Client.Economy;

public class GoodsDataPortrait(ItemData baseData, int count) : GoodsData(baseData, count);
