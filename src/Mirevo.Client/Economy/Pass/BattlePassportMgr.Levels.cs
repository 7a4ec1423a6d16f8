namespace Mirevo.Client.Economy;

/// <summary>How far the player is, and what the levels give.</summary>
public partial class BattlePassportMgr
{
    /// <summary>Raised with a level whose state has changed, or 0 for all, and whether its paid award was collected.</summary>
    public readonly Signal<uint, bool> LvDataChgDlg = new();

    /// <summary>Raised when the player has chosen an award of a level.</summary>
    public readonly Signal ClickLvAwardDlg = new();

    /// <summary>Awards of levels are in the bag. A level can have a presentation of its own; the highest one is named here.</summary>
    public readonly Signal<List<AwardConsumeHandler.AppendAward>, string> LvAwardTakenDlg = new();

    public uint CurLv => _levels.Level;

    /// <inheritdoc cref="PassLevels.Stars"/>
    public uint CurStarCnt => _levels.Stars;

    public uint MaxLv => _levels.Last;

    public bool IsMaxBPLv => _levels.IsLast;

    /// <inheritdoc cref="PassLevels.Progress"/>
    public (int Stars, int Needed) CurLvProgress => _levels.Progress;

    /// <inheritdoc cref="PassChoice.Level"/>
    public uint CurSelectLv => _choice.Level;

    /// <inheritdoc cref="PassChoice.Index"/>
    public int CurSelectIdx => _choice.Index;

    public static bool CheckBuyLvDiamondConsume(uint consume) => BagDataMgr.Instance.DonutsShowValue >= consume;

    public static bool CheckBuyLvMoneyConsume(uint consume) => BagDataMgr.Instance.CandyShowValue >= consume;

    /// <inheritdoc cref="PassGoods.Create(Award)"/>
    public static GoodsData? CreatePassportGoodsData(Award award) => PassGoods.Create(award);

    /// <inheritdoc cref="PassGoods.Create(uint, int)"/>
    public static GoodsData? CreateGoodsByAward(uint id, int count) => PassGoods.Create(id, count);

    /// <inheritdoc cref="PassGoods.Compare"/>
    public static int PassportGoodsSort(GoodsData a, GoodsData b) => PassGoods.Compare(a, b);

    /// <inheritdoc cref="PassLevels.RowOf"/>
    public BattlePassportLvUpData? GetBPLvData(uint lv) => _levels.RowOf(lv);

    /// <inheritdoc cref="PassLevels.StarsUpTo"/>
    public uint GetPassportLvUpNeedStars(uint targetLv) => _levels.StarsUpTo(targetLv);

    /// <summary>All stars of a player.</summary>
    /// <param name="isSelf">Uses the local player's stars instead of <paramref name="curStar"/>.</param>
    public uint GetPassportStarByLv(uint lv, uint curStar, bool isSelf) => _levels.StarsUpTo(lv) + (isSelf ? CurStarCnt : curStar);

    /// <inheritdoc cref="PassLevels.With"/>
    public (uint Level, uint Stars) GetPassportLvByStar(uint star) => _levels.With(star);

    /// <inheritdoc cref="PassLevels.Before"/>
    public (uint Level, uint Stars) GetPassportStartData(uint endLv, uint endStars, uint gained) => _levels.Before(endLv, endStars, gained);

    /// <summary>Counts stars and passes among the awards. Others are ignored.</summary>
    public void AddStarCnt(Award award)
    {
        switch (CfgDataMgr.Instance.GetItemType(award.Id))
        {
            case ITEMTYPE.BattleStar:
                _levels.Add(award.Count);
                break;
            case ITEMTYPE.AdvancedPassport when CfgDataMgr.Instance.GetPropInfoCfgInfo(award.Id) is { } pass:
                _types.Add(pass.PassportTypeId);
                break;
        }
    }

    /// <inheritdoc cref="PassLevels.Add"/>
    public void AddStarCnt(uint star) => _levels.Add(star);

    /// <inheritdoc cref="PassLevels.PriceOf"/>
    public uint GetBuyLvConsume(uint levels) => _levels.PriceOf(levels);

    /// <inheritdoc cref="PassLevels.Buy"/>
    public void ReqBuyBPLv(uint endLv, Action? callback) => _levels.Buy(endLv, callback);

    /// <inheritdoc cref="PassAwards.UpTo"/>
    public List<BuyLVData> GetLvAwards(uint buyTargetLv) => Awards.UpTo(buyTargetLv);

    /// <inheritdoc cref="PassAwards.Of"/>
    public BattlePassportLvData? GetBPLvAwardData(uint lv) => Awards.Of(lv);

    public bool CheckCanGotAwards() => Awards.CanGetAny;

    /// <inheritdoc cref="PassAwards.NextToCollect"/>
    public uint GetSkipTagertLv() => Awards.NextToCollect;

    /// <inheritdoc cref="PassAwards.NextGreat"/>
    public uint GetEnhancedLv() => Awards.NextGreat;

    /// <inheritdoc cref="PassAwards.Special"/>
    public GoodsData? GetSpecialAward(string tip) => Awards.Special(tip);

    /// <inheritdoc cref="PassAwards.Shown"/>
    public List<GoodsData> GetShowAwards() => Awards.Shown;

    /// <inheritdoc cref="PassAwards.PaidUpTo"/>
    public List<GoodsData> GetPaidAwards(uint lv) => Awards.PaidUpTo(lv);

    /// <inheritdoc cref="PassAwards.Find"/>
    public (uint Lv, int Idx)? FindAward(uint goodsId) => Awards.Find(goodsId);

    /// <inheritdoc cref="PassAwards.Collect"/>
    public void ReqGetBPLvAward(uint lv, PASSPORTLEVALAWARD getType, Action<CSRspBody>? refused = null) =>
        Awards.Collect(lv, getType, refused);

    /// <inheritdoc cref="PassChoice.Goods"/>
    public GoodsData? GetSelectAward() => _choice.Goods;

    public void SelectAward(uint lv, int idx) => _choice.Choose(lv, idx);

    public void SelectOffer(BPShopData offer) => _choice.Choose(offer);
}
