namespace Mirevo.Client.Economy;

/// <summary>Levels and stars. The server decides on levels; the client counts stars ahead, so that bars move at once.</summary>
sealed class PassLevels(BattlePassportMgr pass)
{
    /// <summary>More than any pass has. Levels of other players come from outside.</summary>
    const uint MostLevels = 10_000;

    /// <summary>Stars of all levels up to an index.</summary>
    readonly List<uint> _starsUpTo = [];

    List<BattlePassportLvUpData> _rows = [];

    public uint Level { get; set; }

    /// <summary>Collected towards the next level.</summary>
    public uint Stars { get; set; }

    public uint Last => CfgDataMgr.Instance.GetPassportPeriodData(pass.Period)?.MaxLevel ?? 0;

    public bool IsLast => Level >= Last;

    /// <summary>Stars collected towards the next level, and stars that it needs.</summary>
    public (int Stars, int Needed) Progress =>
        IsLast ? ((int)StarsFor(Level), (int)StarsFor(Level)) : ((int)Stars, (int)StarsFor(Level + 1));

    public void Read() =>
        _rows = [.. CfgDataMgr.Instance.GetAllBattlePassportLvUpData().Select(static row => new BattlePassportLvUpData(row))];

    public void Clear()
    {
        _rows = [];
        _starsUpTo.Clear();
    }

    /// <returns>Null for a level that can't be reached with stars.</returns>
    public BattlePassportLvUpData? RowOf(uint level) => _rows.Find(row => row.IsContainLv(level));

    /// <summary>Stars from the begin to a level.</summary>
    public uint StarsUpTo(uint target)
    {
        target = Math.Min(target, MostLevels);
        for (var level = (uint)_starsUpTo.Count; level <= target; level++)
            _starsUpTo.Add(level == 0 ? 0 : _starsUpTo[^1] + StarsFor(level));
        return _starsUpTo[(int)target];
    }

    /// <summary>The level of somebody with so many stars, and what is left of them.</summary>
    public (uint Level, uint Stars) With(uint stars)
    {
        var level = 1u;
        while (level < Last && StarsUpTo(level + 1) <= stars)
            level++;
        return (level, level == Last ? StarsFor(level) : stars - StarsUpTo(level));
    }

    /// <summary>Where the pass stood before a gain.</summary>
    public (uint Level, uint Stars) Before(uint level, uint stars, uint gained)
    {
        for (; gained > stars && level > 1; level--)
            stars += StarsFor(level);
        return (level, stars - Math.Min(stars, gained));
    }

    /// <summary>Keeps what is left after the levels that the server is about to report.</summary>
    public void Add(uint stars)
    {
        stars += Stars;
        var level = Level;
        for (; level < Last && StarsFor(level + 1) is var needed && stars >= needed; level++)
        {
            if (needed == 0)
                return; // no way up
            stars -= needed;
        }
        Stars = level >= Last ? 0 : stars;
        pass.BPStarChgDlg.Invoke();
    }

    /// <summary>Collected stars stay, and lower the price only for the last level, where there is no other use for them.</summary>
    /// <returns>Donuts.</returns>
    public uint PriceOf(uint levels)
    {
        var target = Math.Min(Level + levels, Last);
        var stars = (long)StarsUpTo(target) - StarsUpTo(Level) - (target == Last ? Stars : 0);
        return stars < 1 || CfgDataMgr.Instance.CommonCfgInfo is not { } common ? 0 : Prices.OfStars(common, (uint)stars);
    }

    /// <summary>Levels can be bought in place of earning their stars.</summary>
    /// <param name="target">The level to reach.</param>
    public void Buy(uint target, Action? done) =>
        Hall.Ask(new CSReqBuyPassportLevel { Level = target }, (CSRspBuyPassportLevel bought) =>
        {
            AwardConsumeHandler.Consume(bought.Consumes);
            BagDataMgr.Instance.NotifyDataChange();
            Level = bought.NewLevel;
            if (IsLast)
                Stars = 0;
            pass.BPStarChgDlg.Invoke();
            pass.UnlockStateDlg.Invoke();
            done?.Invoke();
        }, once: true);

    /// <summary>What reaching a level takes, from the one before.</summary>
    uint StarsFor(uint level) => RowOf(level)?.BaseData.BattleStar ?? 0;
}
