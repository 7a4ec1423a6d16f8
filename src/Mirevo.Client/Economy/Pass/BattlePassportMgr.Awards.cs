namespace Mirevo.Client.Economy;

/// <summary>Awards of the levels: free ones for everybody, others for those who have bought a pass.</summary>
public partial class BattlePassportMgr
{
    /// <summary>Raised when the player has chosen an award of a level.</summary>
    public readonly Signal ClickLvAwardDlg = new();

    /// <summary>Awards of levels are in the bag. A level can have a presentation of its own; the highest one is named here.</summary>
    public readonly Signal<List<AwardConsumeHandler.AppendAward>, string> LvAwardTakenDlg = new();

    List<BattlePassportLvData> _allDatas = [];

    /// <summary>Chosen in the shop of the pass, in place of an award.</summary>
    GoodsData? _chosenOffer;

    /// <summary>The chosen award: its level, and 0 for the free one or the number of a paid one. −1 for none.</summary>
    public uint CurSelectLv { get; private set; }

    public int CurSelectIdx { get; private set; } = -1;

    /// <returns>Null if the level gives nothing.</returns>
    public BattlePassportLvData? GetBPLvAwardData(uint lv) => _allDatas.Find(row => row.IsContainsLv(lv));

    public bool CheckCanGotAwards() => _allDatas.Exists(row => row.IsCanGetAwardByAll());

    /// <summary>The lowest level with something to collect; otherwise the current one.</summary>
    public uint GetSkipTagertLv() => _allDatas.Min(row => row.GetMinCanGetAwardLv()) ?? CurLv;

    /// <summary>The next level with a great award. If all were reached, the last one.</summary>
    public uint GetEnhancedLv() => _allDatas.Min(row => row.GetMinEnhancedLv(CurLv)) ?? _allDatas.Max(row => row.GetMaxEnhancedLv()) ?? 1;

    /// <summary>What a paid pass gives on the level that has this presentation.</summary>
    public GoodsData? GetSpecialAward(string tip) =>
        _allDatas.Find(row => row.BaseData.SpecialTip == tip)?.BaseData.ChargeAwards is [var great, ..]
            ? CreatePassportGoodsData(great) : null;

    /// <returns>Null if none is chosen.</returns>
    public GoodsData? GetSelectAward() => _chosenOffer
        ?? (GetBPLvAwardData(CurSelectLv)?.GetAward(CurSelectIdx) is { } award ? CreatePassportGoodsData(award) : null);

    /// <summary>The awards worth playing for. While no pass is sold, the free ones.</summary>
    public List<GoodsData> GetShowAwards() => IsValid || IsBoughtHighPassport
        ? [.. (CfgDataMgr.Instance.GetPassportPeriodData(Period)?.ShowAwards ?? []).Select(id => GoodsData.Create(id, 1))
            .OfType<GoodsData>()]
        : Sorted(_allDatas.Where(row => row.BaseData is { Enhanced: true, Awards.Count: > 0 })
            .Select(row => CreatePassportGoodsData(row.BaseData.Awards[0])));

    /// <summary>Where the player gets something next. If he has it all, where he got it last.</summary>
    public (uint Lv, int Idx)? FindAward(uint goodsId)
    {
        var rows = _allDatas.FindAll(row => row.IsContainsGoods(goodsId));
        for (var lv = CurLv; lv > 0; lv--)
            if (rows.Find(row => row.IsContainsLv(lv) && row.IsNotGot(lv, goodsId)) is { } waiting)
                return (lv, waiting.IndexOf(goodsId));
        if (rows.Count == 0)
            return null;
        var next = rows.MinBy(row => row.GetMinLvOver(CurLv) ?? uint.MaxValue)!;
        if (next.GetMinLvOver(CurLv) is { } level)
            return (level, next.IndexOf(goodsId));
        var last = rows.MaxBy(row => row.GetMaxLvLOE(CurLv) ?? 0)!;
        return last.GetMaxLvLOE(CurLv) is { } got ? (got, last.IndexOf(goodsId)) : null;
    }

    public void SelectAward(uint lv, int idx)
    {
        (CurSelectLv, CurSelectIdx, _chosenOffer) = (lv, idx, null);
        ClickLvAwardDlg.Invoke();
    }

    public void SelectOffer(BPShopData offer)
    {
        (CurSelectLv, CurSelectIdx, _chosenOffer) = (0, -1, offer.GoodsData);
        ClickLvAwardDlg.Invoke();
    }

    /// <summary>Collects the awards of a level.</summary>
    /// <param name="lv">0 for all levels.</param>
    /// <param name="refused">Takes the place of the reason.</param>
    public void ReqGetBPLvAward(uint lv, PASSPORTLEVALAWARD getType, Action<RESULT>? refused = null) =>
        Hall.Ask(new CSReqGetPassportLevelAward { Level = lv, GetType = getType }, (CSRspGetPassportLevelAward taken) =>
        {
            var special = lv != 0 ? GetBPLvAwardData(lv)
                : _allDatas.FindLast(static row => row.BaseData.SpecialTip != "" && row.IsCanGetAwardByAll());
            if (lv != 0)
                special?.SetGot(lv, getType);
            else
                _allDatas.ForEach(row => row.SetGotUpTo(taken.MaxLevel, taken.ChargeLevels));
            var applied = AwardConsumeHandler.AddAward(Util.AwardMerge(taken.Awards));
            LvAwardTakenDlg.Invoke(applied, special?.BaseData.SpecialTip ?? "");
            LvDataChgDlg.Invoke(lv, getType == PASSPORTLEVALAWARD.LevelawardCharge);
            BattlePassportChgDlg.Invoke();
        }, refused);

    /// <summary>As the player gets it: some editions give candy in place of donuts.</summary>
    public static GoodsData? CreatePassportGoodsData(Award award) => CreateGoodsByAward(award.Id, (int)award.Count);

    /// <returns>Null if there is no such item.</returns>
    public static GoodsData? CreateGoodsByAward(uint id, int count) => GoodsData.Create(id, count) is not { } goods ? null
        : IsCovertDiamond && goods.Type == ITEMTYPE.Diamond
            ? FirstOf(ITEMTYPE.Money, (int)MathF.Ceiling(SelfPlayerInfo.DiamondCoefficient * count)) ?? goods
            : goods;

    /// <summary>For kinds that have a single thing, such as currencies.</summary>
    internal static GoodsData? FirstOf(ITEMTYPE type, int count) =>
        CfgDataMgr.Instance.GetItemBaseDatasByType(type)?.FirstOrDefault() is { } row ? GoodsData.Create(row.Id, count) : null;

    /// <summary>The best first.</summary>
    public static int PassportGoodsSort(GoodsData a, GoodsData b) =>
        (b.Quality, a.PassportSortTypeValue, b.Count, b.ID).CompareTo((a.Quality, b.PassportSortTypeValue, a.Count, a.ID));

    internal static List<GoodsData> Sorted(IEnumerable<GoodsData?> goods)
    {
        List<GoodsData> sorted = [.. goods.OfType<GoodsData>()];
        sorted.Sort(PassportGoodsSort);
        return sorted;
    }

    void InitLevelAwards(CSDTPassport pass)
    {
        _allDatas = CfgDataMgr.Instance.GetBattlePassportAwardData(Period);
        foreach (var lv in pass.LevelAwards)
            GetBPLvAwardData(lv)?.SetGot(lv, PASSPORTLEVALAWARD.LevelawardFree);
        foreach (var lv in pass.LevelChargeAwards)
            GetBPLvAwardData(lv)?.SetGot(lv, PASSPORTLEVALAWARD.LevelawardCharge);
    }

    /// <summary>All paid awards up to a level, one level after the other.</summary>
    public List<GoodsData> GetPaidAwards(uint lv) =>
    [
        .. Enumerable.Range(1, (int)Math.Min(lv, MaxLv)).SelectMany(level => GetBPLvAwardData((uint)level)?.BaseData.ChargeAwards ?? [])
            .Select(CreatePassportGoodsData).OfType<GoodsData>(),
    ];

    /// <summary>The paid awards of some levels.</summary>
    List<Award> GetLvAwards(uint minLv, uint maxLv)
    {
        var awards = new List<Award>();
        foreach (var row in _allDatas)
        {
            var levels = (uint)row.GetUnlockLvs(minLv, maxLv);
            foreach (var award in levels > 0 ? row.BaseData.ChargeAwards : [])
            {
                var all = award.Clone();
                all.Count *= levels;
                awards.Add(all);
            }
        }
        return awards;
    }

    /// <summary>Whoever looks for one of the awards is led to the pass.</summary>
    void TellSources()
    {
        FunctionSkip.RemoveSkipData(nameof(UIHallBattlePassport), 0);
        if (Period == 0)
            return;
        var awards = _allDatas.SelectMany(row => IsValid ? row.BaseData.Awards.Concat(row.BaseData.ChargeAwards) : row.BaseData.Awards)
            .Concat(_passportTaskDataDict.Values.SelectMany(task => task.BaseData.Awards))
            .Concat(GetShopDatas().SelectMany(offer => offer.Data.Awards));
        foreach (var id in awards.Select(award => award.Id).Distinct())
            FunctionSkip.FunSkipData(id, nameof(UIHallBattlePassport), 0);
    }
}
