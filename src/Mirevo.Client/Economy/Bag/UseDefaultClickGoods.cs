namespace Mirevo.Client.Economy;

/// <summary>List entry for an item whose description opens on a click.</summary>
public sealed record UseDefaultClickGoods(GoodsData GoodsData);
