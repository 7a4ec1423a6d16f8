namespace Mirevo.Client.Economy;

/// <summary>Levels can be bought in place of earning their stars.</summary>
public partial class BattlePassportMgr
{
    const float PriceUnit = 10_000;

    public static bool CheckBuyLvDiamondConsume(uint consume) => BagDataMgr.Instance.DonutsShowValue >= consume;

    public static bool CheckBuyLvMoneyConsume(uint consume) => BagDataMgr.Instance.CandyShowValue >= consume;

    /// <summary>Collected stars stay, and lower the price only for the last level, where there is no other use for them.</summary>
    /// <returns>Donuts.</returns>
    public uint GetBuyLvConsume(uint levels)
    {
        var target = Math.Min(CurLv + levels, MaxLv);
        var stars = (long)GetPassportLvUpNeedStars(target) - GetPassportLvUpNeedStars(CurLv) - (target == MaxLv ? CurStarCnt : 0);
        return stars < 1 ? 0 : (uint)MathF.Ceiling(stars * (CfgDataMgr.Instance.CommonCfgInfo?.BattleStarPriceCount ?? 0) / PriceUnit);
    }

    /// <summary>What the levels up to another one give, and some after them that could be next.</summary>
    public List<BuyLVData> GetLvAwards(uint buyTargetLv)
    {
        var awards = new List<BuyLVData>();
        var last = Math.Min(buyTargetLv + (CfgDataMgr.Instance.CommonCfgInfo?.PassAwardPreviewNum ?? 0), MaxLv);
        for (var lv = CurLv + 1; lv <= last; lv++)
        {
            if (GetBPLvAwardData(lv)?.BaseData is not { } row)
                continue;
            foreach (var award in GetAwardIsUnlock(lv) ? row.Awards.Concat(row.ChargeAwards) : row.Awards)
                awards.Add(new BuyLVData { AwdId = award.Id, AwdCnt = (int)award.Count, level = lv, IsMoreAward = lv > buyTargetLv });
        }
        return awards;
    }

    /// <param name="endLv">The level to reach.</param>
    public void ReqBuyBPLv(uint endLv, Action? callback) =>
        Hall.Ask(new CSReqBuyPassportLevel { Level = endLv }, (CSRspBuyPassportLevel bought) =>
        {
            AwardConsumeHandler.Consume(bought.Consumes);
            BagDataMgr.Instance.NotifyDataChange();
            CurLv = bought.NewLevel;
            if (IsMaxBPLv)
                CurStarCnt = 0;
            BPStarChgDlg.Invoke();
            UnlockStateDlg.Invoke();
            callback?.Invoke();
        }, once: true);
}
