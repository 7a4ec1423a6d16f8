namespace Mirevo.Client.Economy;

/// <summary>Awards that certain levels of the pass have in common, and on which levels they were collected.</summary>
public class BattlePassportLvData(PassportLevelAwardData data)
{
    readonly HashSet<uint> _baseAwdGotSet = [], _honourAwdGotSet = [];

    readonly uint[] _lvDatas = [.. LevelRange.Of(data.Level, data.Loop, data.Spacing).Order()];

    public PassportLevelAwardData BaseData => data;

    static BattlePassportMgr Pass => BattlePassportMgr.Instance;

    public bool IsContainsLv(uint lv) => _lvDatas.Contains(lv);

    public eBPLvAwdsState GetBaseAwdState(uint lv) => _baseAwdGotSet.Contains(lv) ? eBPLvAwdsState.Got
        : data.Awards.Count > 0 && Pass.CurLv >= lv ? eBPLvAwdsState.CanGet : eBPLvAwdsState.Cannot;

    public eBPLvAwdsState GetChargeAwdState(uint lv) => _honourAwdGotSet.Contains(lv) ? eBPLvAwdsState.Got
        : data.ChargeAwards.Count > 0 && Pass.CurLv >= lv && Pass.GetAwardIsUnlock(lv) ? eBPLvAwdsState.CanGet : eBPLvAwdsState.Cannot;

    public bool IsCanGetAward(uint lv) => GetBaseAwdState(lv) == eBPLvAwdsState.CanGet || GetChargeAwdState(lv) == eBPLvAwdsState.CanGet;

    public bool IsCanGetAwardByAll() => Array.Exists(_lvDatas, IsCanGetAward);

    /// <summary>What to ask for, to get all that this level has.</summary>
    public PASSPORTLEVALAWARD GetAllAwdState(uint lv) => (GetBaseAwdState(lv), GetChargeAwdState(lv)) switch
    {
        (eBPLvAwdsState.CanGet, eBPLvAwdsState.CanGet) => PASSPORTLEVALAWARD.LevelawardAll,
        (_, eBPLvAwdsState.CanGet) => PASSPORTLEVALAWARD.LevelawardCharge,
        _ => PASSPORTLEVALAWARD.LevelawardFree,
    };

    /// <summary>Collected awards stay collected.</summary>
    public void SetGot(uint lv, PASSPORTLEVALAWARD kind)
    {
        if (kind != PASSPORTLEVALAWARD.LevelawardCharge)
            _baseAwdGotSet.Add(lv);
        if (kind != PASSPORTLEVALAWARD.LevelawardFree)
            _honourAwdGotSet.Add(lv);
    }

    /// <param name="maxLv">Up to here, all free awards were collected.</param>
    /// <param name="chargeLv">Here, the paid ones.</param>
    public void SetGotUpTo(uint maxLv, IReadOnlyList<ChargeLevelSegment> chargeLv)
    {
        foreach (var lv in _lvDatas)
        {
            if (lv <= maxLv)
                _baseAwdGotSet.Add(lv);
            if (chargeLv.Any(part => part.MinLevel <= lv && lv <= part.MaxLevel))
                _honourAwdGotSet.Add(lv);
        }
    }

    /// <returns>Null if there is nothing to collect.</returns>
    public uint? GetMinCanGetAwardLv() => FirstOf(IsCanGetAward);

    /// <returns>The next level with a great award; null if there is none.</returns>
    public uint? GetMinEnhancedLv(uint lv) => data.Enhanced ? FirstOf(level => level > lv) : null;

    public uint? GetMaxEnhancedLv() => data.Enhanced && _lvDatas.Length > 0 ? _lvDatas[^1] : null;

    public bool IsContainsGoods(uint goodsId) => Holds(data.Awards, goodsId) || Holds(data.ChargeAwards, goodsId);

    public bool IsNotGot(uint lv, uint goodsId) => Holds(data.Awards, goodsId) && GetBaseAwdState(lv) != eBPLvAwdsState.Got
        || Holds(data.ChargeAwards, goodsId) && GetChargeAwdState(lv) != eBPLvAwdsState.Got;

    public uint? GetMinLvOver(uint curLv) => FirstOf(level => level > curLv);

    public uint? GetMaxLvLOE(uint curLv) => Array.FindLast(_lvDatas, level => level <= curLv) is > 0 and var found ? found : null;

    /// <summary>Number of levels that were reached, but whose paid awards are locked.</summary>
    public int GetUnlockLvs(uint maxLv) => _lvDatas.Count(level => level <= maxLv && !Pass.GetAwardIsUnlock(level));

    /// <summary>Number of levels between two others, both included.</summary>
    public int GetUnlockLvs(uint minLv, uint maxLv) => _lvDatas.Count(level => minLv <= level && level <= maxLv);

    /// <param name="idx">0 is the free award, from 1 on follow the paid ones.</param>
    public Award? GetAward(int idx) => idx == 0 ? data.Awards.FirstOrDefault() : data.ChargeAwards.ElementAtOrDefault(idx - 1);

    /// <summary>The reverse of <see cref="GetAward"/>; −1 if it isn't there.</summary>
    public int IndexOf(uint goodsId) => Holds(data.Awards.Take(1), goodsId) ? 0
        : data.ChargeAwards.Select(static award => award.Id).ToList().IndexOf(goodsId) is >= 0 and var place ? place + 1 : -1;

    uint? FirstOf(Predicate<uint> isWanted) => Array.FindIndex(_lvDatas, isWanted) is >= 0 and var found ? _lvDatas[found] : null;

    static bool Holds(IEnumerable<Award> awards, uint goodsId) => awards.Any(award => award.Id == goodsId);
}
