namespace Mirevo.Client.Economy;

/// <summary>
/// Paid passes. Each period sells some for all levels, and others for some levels after the others; every one of them unlocks paid awards.
/// </summary>
sealed class PassTypes(BattlePassportMgr pass)
{
    /// <summary>Passes for all levels that can be bought.</summary>
    public readonly List<PassportTypeData> ForAllLevels = [];

    /// <summary>Passes for some levels, by the first of them, the cheapest first.</summary>
    public readonly OrderedDictionary<uint, List<PassportTypeData>> ForSomeLevels = [];

    readonly List<uint> _owned = [];

    /// <summary>Up to this level, a pass for some levels has unlocked the paid awards.</summary>
    uint _unlockedLevel;

    List<PassportData> _rows = [];

    public IReadOnlyList<uint> Owned => _owned;

    /// <summary>The best that the player has.</summary>
    public PASSPORTTYPE Best { get; private set; }

    /// <summary>All paid awards are unlocked.</summary>
    public bool HasAll { get; private set; }

    /// <summary>Stars that the paid pass adds to each 10,000.</summary>
    public float Bonus { get; private set; }

    /// <summary>What each type costs. A type can have several currencies; the first is the usual one.</summary>
    public IReadOnlyList<PassportData> Rows => _rows.Count > 0 ? _rows : _rows = CfgDataMgr.Instance.GetBattlePassportList();

    public void Read(CSDTPassport state)
    {
        (Best, Bonus) = (state.Type, state.Coefficient);
        _owned.AddRange(state.TypeIds);
        foreach (var (row, type) in Rows.DistinctBy(static row => row.TypeId)
            .Select(static row => (row, CfgDataMgr.Instance.GetPassportTypeDataByTypeId(row.TypeId))))
            if (type != null && row.Type != PASSPORTTYPE.PassportAdvanceSegment)
                ForAllLevels.Add(type);
            else if (type != null && LevelRange.Ends(type.UnlockLevel) is { First: var first })
            {
                if (!ForSomeLevels.TryGetValue(first, out var group))
                    ForSomeLevels[first] = group = [];
                group.Add(type);
            }
        ForAllLevels.Sort(static (a, b) => a.TypeId.CompareTo(b.TypeId));
        foreach (var group in ForSomeLevels.Values)
            group.Sort((a, b) => PriceOf(a.TypeId).CompareTo(PriceOf(b.TypeId)));
        Unlock();
    }

    public void Clear()
    {
        ForAllLevels.Clear();
        ForSomeLevels.Clear();
        _owned.Clear();
        (_rows, _unlockedLevel, HasAll, Best, Bonus) = ([], 0, false, PASSPORTTYPE.PassportUnactivated, 0);
    }

    /// <returns>Null if this period doesn't sell it.</returns>
    public PassportData? Of(uint typeId) => Rows.FirstOrDefault(row => row.TypeId == typeId);

    /// <summary>Whether the paid awards of a level are unlocked.</summary>
    public bool IsUnlocked(uint level) => HasAll || level <= _unlockedLevel;

    /// <summary>The passes for the levels after those that the player has bought.</summary>
    public List<PassportTypeData> Next() => BestSegment() is not { } owned ? [] :
        ForSomeLevels.Values.FirstOrDefault(group => group.Exists(type => NeededFor(type.TypeId).Contains(owned.TypeId))) ?? [];

    /// <summary>The passes beside one, as they are offered.</summary>
    public (PassportTypeData? Left, PassportTypeData? Right) Beside(uint typeId)
    {
        var place = ForAllLevels.FindIndex(type => type.TypeId == typeId);
        return place < 0 ? default : (ForAllLevels.ElementAtOrDefault(place - 1), ForAllLevels.ElementAtOrDefault(place + 1));
    }

    /// <summary>Whether the player can buy a type now.</summary>
    /// <param name="needed">Of these, one has to be bought first.</param>
    public bool CanBuy(uint typeId, out List<uint> needed)
    {
        needed = [];
        if (Of(typeId) is not { } wanted)
            return false;
        if (Best != PASSPORTTYPE.PassportAdvanceSegment && wanted.Type != PASSPORTTYPE.PassportAdvanceSegment)
            return Best is PASSPORTTYPE.PassportUnactivated or PASSPORTTYPE.PassportFree;
        var before = NeededFor(typeId);
        if (before.Count == 0 || before.Exists(_owned.Contains))
            return true;
        needed = before;
        return false;
    }

    /// <summary>The paid awards that a type unlocks.</summary>
    /// <param name="isAtOnce">The player gets them at once.</param>
    public List<GoodsData> AwardsOf(uint typeId, out bool isAtOnce)
    {
        isAtOnce = false;
        if (CfgDataMgr.Instance.GetPassportTypeDataByTypeId(typeId) is not { } type || Of(typeId) is not { } row)
            return [];
        var level = pass.CurLv;
        var (first, last) = (1u, level + row.ShowUpLevel);
        if (type.UnlockLevel == "")
            isAtOnce = true;
        else
        {
            (first, last) = LevelRange.Ends(type.UnlockLevel) ?? default;
            isAtOnce = first <= level && level <= last;
            if (isAtOnce)
                last = level;
            else if (level < first)
                last = Math.Max(first, Math.Min(last, type.ShowAwardLevelLimit));
        }
        return pass.Awards.PaidBetween(first, last);
    }

    /// <summary>The player now owns a type, wherever it came from.</summary>
    public void Add(uint typeId)
    {
        if (_owned.Contains(typeId))
            return;
        if (Of(typeId) is not { } bought)
        {
            Log.Error($"The player got the pass type {typeId}, which period {pass.Period} doesn't have. Add it to the table of passes.");
            return;
        }
        _owned.Add(typeId);
        Bonus = Math.Max(Bonus, bought.Coefficient);
        if (!HasAll || Best == PASSPORTTYPE.PassportAdvanceSegment || bought.Type == PASSPORTTYPE.PassportAdvanceSuper)
            Best = bought.Type;
        ShowName();
        Unlock();
        pass.BuyPassportSucceedNtf.Invoke(typeId);
        pass.UnlockStateDlg.Invoke();
    }

    /// <summary>A paid pass changes how the player's name looks.</summary>
    public void ShowName() => SelfPlayerInfo.PlayerInfo.SetBattlePassportSpecialNameType(_owned, isSelf: true);

    /// <summary>Whoever owns all levels is offered nothing more; whoever owns some of them, only further ones.</summary>
    void Unlock()
    {
        HasAll = Best is PASSPORTTYPE.PassportAdvance or PASSPORTTYPE.PassportAdvanceSuper
            || _owned.Exists(id => CfgDataMgr.Instance.GetPassportTypeDataByTypeId(id) is { } type
                && (type.UnlockLevel == "" || LevelRange.Ends(type.UnlockLevel)?.Last >= pass.MaxLv));
        if (HasAll)
            ForSomeLevels.Clear();
        if (HasAll || Best == PASSPORTTYPE.PassportAdvanceSegment)
            ForAllLevels.Clear();
        _unlockedLevel = BestSegment() is { } best ? LevelRange.Ends(best.UnlockLevel)?.Last ?? 0 : 0;
    }

    /// <summary>Of the bought passes for some levels, the dearest, which reaches farthest.</summary>
    PassportTypeData? BestSegment() => _owned
        .Where(id => Of(id)?.Type == PASSPORTTYPE.PassportAdvanceSegment).OrderByDescending(PriceOf)
        .Select(CfgDataMgr.Instance.GetPassportTypeDataByTypeId).FirstOrDefault();

    uint PriceOf(uint typeId) => Of(typeId)?.Consumes.FirstOrDefault()?.Count ?? 0;

    List<uint> NeededFor(uint typeId) =>
        [.. (Of(typeId)?.PreCondTypeId ?? "").Split('|').Select(static id => uint.TryParse(id, out var type) ? type : 0)
            .Where(static id => id > 0)];
}
