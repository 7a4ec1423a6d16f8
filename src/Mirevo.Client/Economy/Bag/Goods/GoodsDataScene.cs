namespace Mirevo.Client.Economy;

/// <summary>A board with the land around it.</summary>
public class GoodsDataScene(ItemData baseData, int count) : GoodsData(baseData, count)
{
    public override string ModelPath => ModelRes.Split(',')[0];

    /// <summary>Colours of the board itself.</summary>
    public override string ModelPath2 => ModelRes.Split(',') is [_, var theme, ..] ? theme : "";
}
