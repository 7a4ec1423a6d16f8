namespace Mirevo.Client.Economy;

/// <summary>
/// Paid passes. Each period sells some for all levels, and others for some levels after the others; every one of them unlocks paid awards.
/// </summary>
public partial class BattlePassportMgr
{
    /// <summary>Raised with the type of a pass that the player now owns.</summary>
    public readonly Signal<uint> BuyPassportSucceedNtf = new();

    /// <summary>Passes for all levels that can be bought.</summary>
    public readonly List<PassportTypeData> PassportTypeDatas = [];

    /// <summary>Passes for some levels, by the first of them, the cheapest first.</summary>
    public readonly OrderedDictionary<uint, List<PassportTypeData>> PassportTypeSegmentDic = [];

    readonly List<uint> _buyPassportTypes = [];

    /// <summary>Up to this level, a pass for some levels has unlocked the paid awards.</summary>
    uint _segmentUnlockLevel;

    List<PassportData> _allPassportDatas = [];

    public PASSPORTTYPE PassportType { get; private set; }

    /// <summary>All paid awards are unlocked.</summary>
    public bool IsCharge { get; private set; }

    public bool IsBoughtHighPassport => _buyPassportTypes.Count > 0;

    /// <summary>What each type costs. A type can have several currencies; the first is the usual one.</summary>
    public IReadOnlyList<PassportData> AllPassportDatas =>
        _allPassportDatas.Count > 0 ? _allPassportDatas : _allPassportDatas = CfgDataMgr.Instance.GetBattlePassportList();

    /// <param name="typeId">A part of the pass.</param>
    public bool GetIsBuyByTypeId(uint typeId) => _buyPassportTypes.Contains(typeId);

    /// <returns>Null if this period doesn't sell it.</returns>
    public PassportData? GetBattlePassportDataByTypeID(uint typeId) => AllPassportDatas.FirstOrDefault(row => row.TypeId == typeId);

    /// <summary>Whether the paid awards of a level are unlocked.</summary>
    public bool GetAwardIsUnlock(uint lv) => IsCharge || lv <= _segmentUnlockLevel;

    /// <summary>The passes for the levels after those that the player has bought.</summary>
    public List<PassportTypeData> GetNextSegmentViewList() => BestSegment() is not { } owned ? [] :
        PassportTypeSegmentDic.Values.FirstOrDefault(group => group.Exists(type => NeededFor(type.TypeId).Contains(owned.TypeId))) ?? [];

    /// <summary>The passes beside one, as they are offered.</summary>
    public (PassportTypeData? Left, PassportTypeData? Right) GetLeftOrRightTypeIdByTypeId(uint typeId)
    {
        var place = PassportTypeDatas.FindIndex(type => type.TypeId == typeId);
        return place < 0 ? default : (PassportTypeDatas.ElementAtOrDefault(place - 1), PassportTypeDatas.ElementAtOrDefault(place + 1));
    }

    /// <summary>Whether the player can buy a type now.</summary>
    /// <param name="unlockTypeIds">Of these, one has to be bought first.</param>
    public bool GetIsUnlockBuy(uint typeId, out List<uint> unlockTypeIds)
    {
        unlockTypeIds = [];
        if (GetBattlePassportDataByTypeID(typeId) is not { } pass)
            return false;
        if (PassportType != PASSPORTTYPE.PassportAdvanceSegment && pass.Type != PASSPORTTYPE.PassportAdvanceSegment)
            return PassportType is PASSPORTTYPE.PassportUnactivated or PASSPORTTYPE.PassportFree;
        var needed = NeededFor(typeId);
        if (needed.Count == 0 || needed.Exists(GetIsBuyByTypeId))
            return true;
        unlockTypeIds = needed;
        return false;
    }

    /// <summary>The paid awards that a type unlocks.</summary>
    /// <param name="isImmediately">The player gets them at once.</param>
    public List<GoodsData> GetUnlckLvAwards(uint typeId, out bool isImmediately)
    {
        isImmediately = false;
        if (CfgDataMgr.Instance.GetPassportTypeDataByTypeId(typeId) is not { } type
            || GetBattlePassportDataByTypeID(typeId) is not { } pass)
            return [];
        var (first, last) = (1u, CurLv + pass.ShowUpLevel);
        if (type.UnlockLevel == "")
            isImmediately = true;
        else
        {
            (first, last) = LevelRange.Ends(type.UnlockLevel) ?? default;
            isImmediately = first <= CurLv && CurLv <= last;
            if (isImmediately)
                last = CurLv;
            else if (CurLv < first)
                last = Math.Max(first, Math.Min(last, type.ShowAwardLevelLimit));
        }
        var awards = Util.AwardMerge(GetLvAwards(first, Math.Min(last, MaxLv)));
        return Sorted(awards.Select(CreatePassportGoodsData));
    }

    /// <summary>The player now owns a type, wherever it came from.</summary>
    public void NotifiBuyChargeSucceed(uint buyTypeId)
    {
        if (GetIsBuyByTypeId(buyTypeId))
            return;
        if (GetBattlePassportDataByTypeID(buyTypeId) is not { } bought)
        {
            Log.Error($"The player got the pass type {buyTypeId}, which period {Period} doesn't have. Add it to the table of passes.");
            return;
        }
        _buyPassportTypes.Add(buyTypeId);
        _coefficient = Math.Max(_coefficient, bought.Coefficient);
        if (!IsCharge || PassportType == PASSPORTTYPE.PassportAdvanceSegment || bought.Type == PASSPORTTYPE.PassportAdvanceSuper)
            PassportType = bought.Type;
        SelfPlayerInfo.PlayerInfo.SetBattlePassportSpecialNameType(_buyPassportTypes, isSelf: true);
        UpdataIsAllUnlock();
        BuyPassportSucceedNtf.Invoke(buyTypeId);
        UnlockStateDlg.Invoke();
    }

    void ClearOffers()
    {
        PassportTypeDatas.Clear();
        PassportTypeSegmentDic.Clear();
        _buyPassportTypes.Clear();
        (_allPassportDatas, _segmentUnlockLevel, IsCharge, PassportType) = ([], 0, false, PASSPORTTYPE.PassportUnactivated);
    }

    void InitOffers()
    {
        if (IsValid && _recommendConfig.url != "" && !OrskParam.IsOrskChannel)
            Scheduler.Instance.StartRoutine(ReqRecommendConfig());
        foreach (var (pass, type) in AllPassportDatas.DistinctBy(static pass => pass.TypeId)
            .Select(static pass => (pass, CfgDataMgr.Instance.GetPassportTypeDataByTypeId(pass.TypeId))))
            if (type != null && pass.Type != PASSPORTTYPE.PassportAdvanceSegment)
                PassportTypeDatas.Add(type);
            else if (type != null && LevelRange.Ends(type.UnlockLevel) is { First: var first })
            {
                if (!PassportTypeSegmentDic.TryGetValue(first, out var group))
                    PassportTypeSegmentDic[first] = group = [];
                group.Add(type);
            }
        PassportTypeDatas.Sort(static (a, b) => a.TypeId.CompareTo(b.TypeId));
        foreach (var group in PassportTypeSegmentDic.Values)
            group.Sort((a, b) => PriceOf(a.TypeId).CompareTo(PriceOf(b.TypeId)));
        UpdataIsAllUnlock();
    }

    /// <summary>Whoever owns all levels is offered nothing more; whoever owns some of them, only further ones.</summary>
    void UpdataIsAllUnlock()
    {
        IsCharge = PassportType is PASSPORTTYPE.PassportAdvance or PASSPORTTYPE.PassportAdvanceSuper
            || _buyPassportTypes.Exists(id => CfgDataMgr.Instance.GetPassportTypeDataByTypeId(id) is { } type
                && (type.UnlockLevel == "" || LevelRange.Ends(type.UnlockLevel)?.Last >= MaxLv));
        if (IsCharge)
            PassportTypeSegmentDic.Clear();
        if (IsCharge || PassportType == PASSPORTTYPE.PassportAdvanceSegment)
            PassportTypeDatas.Clear();
        _segmentUnlockLevel = BestSegment() is { } type ? LevelRange.Ends(type.UnlockLevel)?.Last ?? 0 : 0;
    }

    /// <summary>Of the bought passes for some levels, the dearest, which reaches farthest.</summary>
    PassportTypeData? BestSegment() => _buyPassportTypes
        .Where(id => GetBattlePassportDataByTypeID(id)?.Type == PASSPORTTYPE.PassportAdvanceSegment).OrderByDescending(PriceOf)
        .Select(CfgDataMgr.Instance.GetPassportTypeDataByTypeId).FirstOrDefault();

    uint PriceOf(uint typeId) => GetBattlePassportDataByTypeID(typeId)?.Consumes.FirstOrDefault()?.Count ?? 0;

    List<uint> NeededFor(uint typeId) =>
        [.. (GetBattlePassportDataByTypeID(typeId)?.PreCondTypeId ?? "").Split('|')
            .Select(id => uint.TryParse(id, out var type) ? type : 0).Where(id => id > 0)];
}
