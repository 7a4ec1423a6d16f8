namespace Mirevo.Client.Economy;

/// <summary>Chests that cost less when the player already has some of their contents must tell new things and copies apart.</summary>
public partial class GoodsDataBox
{
    /// <param name="reductionswitch">Whether the chest tells copies apart. Otherwise everything is new.</param>
    /// <param name="isRepeat">True for the part that is new to the player, false for the part that would be copies.</param>
    public static GoodsData? GetGoodDataByRandChestAward(RandChestAward? randChest, bool reductionswitch, bool isRepeat)
    {
        if (randChest?.AwardItem is not { } award)
            return null;
        var owned = reductionswitch && !randChest.Isrepeat ? BagDataMgr.Instance.GetGoodsData(award.Id) : null;
        if (owned?.Type != ITEMTYPE.ChessSkin)
            return owned is { IsForGood: true } != isRepeat ? Create(award.Id, award.Count) : null;
        if (!TryFindNeed(owned, out var needed))
            return null;
        if (isRepeat)
        {
            if (needed != null)
                needed.Count = (int)Math.Min(needed.Count, award.Count);
            return needed;
        }
        var rest = award.Count - (needed?.Count ?? 0);
        return rest > 0 ? Create(award.Id, rest) : null;
    }

    /// <summary>The contents of which the player already has enough. Null if the chest doesn't tell copies apart.</summary>
    public List<RandChestAward>? GetHideRepeatRandChestAward
    {
        get
        {
            if (_propData is not { Reductionswitch: true })
                return null;
            var copies = new List<RandChestAward>();
            foreach (var row in GetAllRandChestAward!)
            {
                if (row.Isrepeat || BagDataMgr.Instance.GetGoodsData(row.AwardItem.Id) is not { } owned)
                    continue;
                if (owned.Type != ITEMTYPE.ChessSkin)
                {
                    if (owned.IsForGood)
                        copies.Add(row);
                }
                else if (TryFindNeed(owned, out var needed) && row.AwardItem.Count > (needed?.Count ?? 0))
                {
                    var excess = row.Clone();
                    excess.AwardItem.Count -= (uint)(needed?.Count ?? 0);
                    copies.Add(excess);
                }
            }
            return copies;
        }
    }

    /// <summary>How many more of a skin's first level the player needs to raise the skin; null for none.</summary>
    /// <returns>False if the tables contradict each other, which is logged.</returns>
    static bool TryFindNeed(GoodsData owned, out GoodsData? needed)
    {
        needed = null;
        if (ChessSkinManager.Instance.GetSkinSeriesDataByGoodId(owned.ID) is not { } row)
            return Complain("皮肤找不到归属系列  物品ID" + owned.ID);
        if (SkinSeriesData.Create(row)?.listSkinData is not { } levels)
            return false;
        if (levels is [{ goodsData.ID: var first }, ..] && first != owned.ID)
            return Complain($"策划配置非 一星碎片  配置ID--{owned.ID}--实际系列一星ID--{first}");
        foreach (var level in levels)
        {
            if (level.NeedGood(owned.ID) is not { } need)
                continue;
            if (needed != null && needed.ID != need.ID)
                return Complain("这个系列为啥有多个合成 只能有一个一星合成哈  系列ID--" + row.Id);
            needed = need;
        }
        return true;
    }

    static bool Complain(string text)
    {
        Log.Error(text);
        return false;
    }
}
