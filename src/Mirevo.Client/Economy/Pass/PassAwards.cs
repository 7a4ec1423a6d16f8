namespace Mirevo.Client.Economy;

/// <summary>Awards of the levels: free ones for everybody, others for those who have bought a pass.</summary>
sealed class PassAwards(BattlePassportMgr pass)
{
    /// <summary>Levels that have the same awards are one row.</summary>
    public List<BattlePassportLvData> Rows { get; private set; } = [];

    public bool CanGetAny => Rows.Exists(static row => row.IsCanGetAwardByAll());

    /// <summary>The lowest level with something to collect; otherwise the current one.</summary>
    public uint NextToCollect => Rows.Min(static row => row.GetMinCanGetAwardLv()) ?? pass.CurLv;

    /// <summary>The next level with a great award. If all were reached, the last one.</summary>
    public uint NextGreat => Rows.Min(row => row.GetMinEnhancedLv(pass.CurLv)) ?? Rows.Max(static row => row.GetMaxEnhancedLv()) ?? 1;

    /// <summary>The awards worth playing for. While no pass is sold, the free ones.</summary>
    public List<GoodsData> Shown => pass.IsValid || pass.IsBoughtHighPassport
        ? [.. (CfgDataMgr.Instance.GetPassportPeriodData(pass.Period)?.ShowAwards ?? []).Select(static id => GoodsData.Create(id, 1))
            .OfType<GoodsData>()]
        : PassGoods.Sorted(Rows.Where(static row => row.BaseData is { Enhanced: true, Awards.Count: > 0 })
            .Select(static row => PassGoods.Create(row.BaseData.Awards[0])));

    public void Read(CSDTPassport state)
    {
        Rows = CfgDataMgr.Instance.GetBattlePassportAwardData(pass.Period);
        foreach (var level in state.LevelAwards)
            Of(level)?.SetGot(level, PASSPORTLEVALAWARD.LevelawardFree);
        foreach (var level in state.LevelChargeAwards)
            Of(level)?.SetGot(level, PASSPORTLEVALAWARD.LevelawardCharge);
    }

    public void Clear() => Rows = [];

    /// <returns>Null if the level gives nothing.</returns>
    public BattlePassportLvData? Of(uint level) => Rows.Find(row => row.IsContainsLv(level));

    /// <summary>What a paid pass gives on the level that has this presentation.</summary>
    public GoodsData? Special(string presentation) =>
        Rows.Find(row => row.BaseData.SpecialTip == presentation)?.BaseData.ChargeAwards is [var great, ..]
            ? PassGoods.Create(great) : null;

    /// <summary>Where the player gets something next. If he has it all, where he got it last.</summary>
    public (uint Lv, int Idx)? Find(uint goodsId)
    {
        var rows = Rows.FindAll(row => row.IsContainsGoods(goodsId));
        for (var level = pass.CurLv; level > 0; level--)
            if (rows.Find(row => row.IsContainsLv(level) && row.IsNotGot(level, goodsId)) is { } waiting)
                return (level, waiting.IndexOf(goodsId));
        if (rows.Count == 0)
            return null;
        var next = rows.MinBy(row => row.GetMinLvOver(pass.CurLv) ?? uint.MaxValue)!;
        if (next.GetMinLvOver(pass.CurLv) is { } coming)
            return (coming, next.IndexOf(goodsId));
        var last = rows.MaxBy(row => row.GetMaxLvLOE(pass.CurLv) ?? 0)!;
        return last.GetMaxLvLOE(pass.CurLv) is { } got ? (got, last.IndexOf(goodsId)) : null;
    }

    /// <summary>Collects the awards of a level.</summary>
    /// <param name="level">0 for all levels.</param>
    /// <param name="refused">Takes the place of the reason.</param>
    public void Collect(uint level, PASSPORTLEVALAWARD kind, Action<CSRspBody>? refused) =>
        Hall.Ask(new CSReqGetPassportLevelAward { Level = level, GetType = kind }, (CSRspGetPassportLevelAward taken) =>
        {
            var special = level != 0 ? Of(level)
                : Rows.FindLast(static row => row.BaseData.SpecialTip != "" && row.IsCanGetAwardByAll());
            if (level != 0)
                special?.SetGot(level, kind);
            else
                Rows.ForEach(row => row.SetGotUpTo(taken.MaxLevel, taken.ChargeLevels));
            var applied = AwardConsumeHandler.AddAward(Util.AwardMerge(taken.Awards));
            pass.LvAwardTakenDlg.Invoke(applied, special?.BaseData.SpecialTip ?? "");
            pass.LvDataChgDlg.Invoke(level, kind == PASSPORTLEVALAWARD.LevelawardCharge);
            pass.BattlePassportChgDlg.Invoke();
        }, refused);

    /// <summary>What the levels up to another one give, and some after them that could be next.</summary>
    public List<BuyLVData> UpTo(uint target)
    {
        var awards = new List<BuyLVData>();
        var last = Math.Min(target + (CfgDataMgr.Instance.CommonCfgInfo?.PassAwardPreviewNum ?? 0), pass.MaxLv);
        for (var level = pass.CurLv + 1; level <= last; level++)
        {
            if (Of(level)?.BaseData is not { } row)
                continue;
            foreach (var award in pass.GetAwardIsUnlock(level) ? row.Awards.Concat(row.ChargeAwards) : row.Awards)
                awards.Add(new BuyLVData { AwdId = award.Id, AwdCnt = (int)award.Count, level = level, IsMoreAward = level > target });
        }
        return awards;
    }

    /// <summary>All paid awards up to a level, one level after the other.</summary>
    public List<GoodsData> PaidUpTo(uint last) =>
    [
        .. Enumerable.Range(1, (int)Math.Min(last, pass.MaxLv)).SelectMany(level => Of((uint)level)?.BaseData.ChargeAwards ?? [])
            .Select(PassGoods.Create).OfType<GoodsData>(),
    ];

    /// <summary>The paid awards of some levels, the best first.</summary>
    public List<GoodsData> PaidBetween(uint first, uint last) => Paid(row => row.GetUnlockLvs(first, Math.Min(last, pass.MaxLv)));

    /// <summary>Those of reached levels that a paid pass would still give.</summary>
    public List<GoodsData> Locked() => Paid(row => row.GetUnlockLvs(pass.CurLv));

    /// <param name="levels">How many levels of a row count.</param>
    List<GoodsData> Paid(Func<BattlePassportLvData, int> levels) => PassGoods.Sorted(Util.AwardMerge(Rows
        .SelectMany(row => row.BaseData.ChargeAwards.Select(award => new Award(award) { Count = award.Count * (uint)levels(row) }))
        .Where(static award => award.Count > 0).ToList()).Select(PassGoods.Create));
}
