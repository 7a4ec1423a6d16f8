namespace Mirevo.Client.Economy;

/// <summary>What one call of <see cref="UIPopupAward"/> shows.</summary>
public class AwardItem
{
    public string? Title;
    public IList<AwardConsumeHandler.AppendAward> Awards = [];

    /// <summary>Each with the amount that was given, not the one in the bag. Null without awards.</summary>
    public List<GoodsData>? ShowGoods;

    /// <summary>Those that are shown large first.</summary>
    public List<GoodsData>? FullShowGoods;

    /// <summary>One thing after the other, without buttons.</summary>
    public bool TagQueue;

    /// <summary>Only the large view.</summary>
    public bool TagPreview;
    public bool TagShowFull = true;
    public string AudioRes = "";

    public void InitData()
    {
        if (Awards is not { Count: > 0 })
            return;
        (ShowGoods, FullShowGoods) = ([], []);
        foreach (var applied in Awards)
        {
            if (GoodsData.Create(applied.award.Id, applied.award.Count) is not { } goods)
                continue;
            (goods.IsExtraAward, goods.ExtObj) = (applied.IsExtra, applied);
            ShowGoods.Add(goods);
            if (goods.Type is ITEMTYPE.ChessPlayerModel or ITEMTYPE.Scene or ITEMTYPE.ChessSkin)
                FullShowGoods.Add(goods);
        }
    }
}
