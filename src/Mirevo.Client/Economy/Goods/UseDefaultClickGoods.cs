namespace Mirevo.Client.Economy;

/// <summary>An item of a list that a click explains.</summary>
public sealed record UseDefaultClickGoods(GoodsData GoodsData);
