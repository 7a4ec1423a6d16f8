namespace Mirevo.Client.Economy;

/// <summary>Items crafted from copies of other items.</summary>
public class ComposeGoodsManager : Singleton<ComposeGoodsManager>, IPlayerData
{
    internal readonly PbResListHolder<ComposeInfo, ComposeData> _recipes = new("Config/resbin/composeinfo.bin");

    /// <summary>Recipes whose answer is still on its way.</summary>
    readonly HashSet<uint> _asked = [];

    static BagDataMgr Bag => BagDataMgr.Instance;

    [Order(-8)]
    void IPlayerData.Logout() => DestroyInstance();

    /// <param name="goodsId">What is crafted.</param>
    public ComposeData? GetComposeDataByGoodsId(uint goodsId) => _recipes.Datas.FirstOrDefault(row => row.Id == goodsId)?.Clone();

    /// <summary>What the player's spare copies are worth for a recipe; 0 if there is nothing to craft.</summary>
    public int GetBagIsCanComposeByComposeData(uint goodsId)
    {
        if (GetComposeDataByGoodsId(goodsId) is not { } recipe || !recipe.RepeatCompose && OwnedForGood(goodsId) != null)
            return 0;
        return (int)Math.Min(int.MaxValue, recipe.Material.Select(material => OwnedForGood(material.Id)).OfType<GoodsData>()
            .Sum(goods => Math.Max(0L, goods.CanSellCount) * (goods.BaseData?.ComposeValue ?? 0)));
    }

    /// <summary>Conditions of unknown types count as met.</summary>
    public bool CheckIsReachConds(IList<Cond>? conds) => conds?.All(cond => cond switch
    {
        { Type: CONDTYPE.GainItemById, Para: [var count, var id, ..] } => (OwnedForGood((uint)id)?.Count ?? 0) >= count,
        { Type: CONDTYPE.GainItemByType, Para: [var count, var type, ..] } => Bag.GetGoodsCountByType((ITEMTYPE)type) >= count,
        _ => true,
    }) ?? true;

    /// <summary>Several copies may arrive together. What they become is asked for once.</summary>
    public void ReqComposeGoods(uint composeId, IList<Consume> consumes, uint count)
    {
        if (!_asked.Add(composeId))
            return;
        Hall.Ask(new CSReqCompose { ComposeId = composeId, Consumes = { consumes }, ComposeCount = count }, (CSRspCompose crafted) =>
        {
            AwardConsumeHandler.Consume(crafted.Consumes);
            AwardConsumeHandler.AddAward(crafted.Awards);
        }, ended: _ => _asked.Remove(composeId), once: true);
    }

    static GoodsData? OwnedForGood(uint id) => Bag.GetGoodsData(id) is { IsForGood: true } goods ? goods : null;
}
