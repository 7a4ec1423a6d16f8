namespace Mirevo.Client.Economy;

/// <summary>Levels and stars. The server decides on levels; the client counts stars ahead, so that bars move at once.</summary>
public partial class BattlePassportMgr
{
    /// <summary>More than any pass has. Levels of other players come from outside.</summary>
    const uint MostLevels = 10_000;

    /// <summary>Raised with a level whose state has changed, or 0 for all, and whether its paid award was collected.</summary>
    public readonly Signal<uint, bool> LvDataChgDlg = new();

    /// <summary>Stars of all levels up to an index.</summary>
    readonly List<uint> _passportLvUpNeedStars = [];

    List<BattlePassportLvUpData> _passportLvUpDatas = [];

    public uint CurLv { get; private set; }

    /// <summary>Collected towards the next level.</summary>
    public uint CurStarCnt { get; private set; }

    public uint MaxLv => CfgDataMgr.Instance.GetPassportPeriodData(Period)?.MaxLevel ?? 0;

    public bool IsMaxBPLv => CurLv >= MaxLv;

    /// <summary>Stars collected towards the next level, and stars that it needs.</summary>
    public (int Stars, int Needed) CurLvProgress => IsMaxBPLv
        ? ((int)StarsFor(CurLv), (int)StarsFor(CurLv))
        : ((int)CurStarCnt, (int)StarsFor(CurLv + 1));

    /// <returns>Null for a level that can't be reached with stars.</returns>
    public BattlePassportLvUpData? GetBPLvData(uint lv) => _passportLvUpDatas.Find(row => row.IsContainLv(lv));

    /// <summary>Stars from the begin to a level.</summary>
    public uint GetPassportLvUpNeedStars(uint targetLv)
    {
        targetLv = Math.Min(targetLv, MostLevels);
        for (var level = (uint)_passportLvUpNeedStars.Count; level <= targetLv; level++)
            _passportLvUpNeedStars.Add(level == 0 ? 0 : _passportLvUpNeedStars[^1] + StarsFor(level));
        return _passportLvUpNeedStars[(int)targetLv];
    }

    /// <summary>All stars of a player.</summary>
    /// <param name="isSelf">Uses the local player's stars instead of <paramref name="curStar"/>.</param>
    public uint GetPassportStarByLv(uint lv, uint curStar, bool isSelf) => GetPassportLvUpNeedStars(lv) + (isSelf ? CurStarCnt : curStar);

    /// <summary>The level of somebody with so many stars, and what is left of them.</summary>
    public (uint Level, uint Stars) GetPassportLvByStar(uint star)
    {
        var level = 1u;
        while (level < MaxLv && GetPassportLvUpNeedStars(level + 1) <= star)
            level++;
        return (level, level == MaxLv ? StarsFor(level) : star - GetPassportLvUpNeedStars(level));
    }

    /// <summary>Counts stars and passes among the awards. Others are ignored.</summary>
    public void AddStarCnt(Award award)
    {
        switch (CfgDataMgr.Instance.GetItemType(award.Id))
        {
            case ITEMTYPE.BattleStar:
                AddStarCnt(award.Count);
                break;
            case ITEMTYPE.AdvancedPassport when CfgDataMgr.Instance.GetPropInfoCfgInfo(award.Id) is { } pass:
                NotifiBuyChargeSucceed(pass.PassportTypeId);
                break;
        }
    }

    /// <summary>Keeps what is left after the levels that the server is about to report.</summary>
    public void AddStarCnt(uint star)
    {
        star += CurStarCnt;
        var level = CurLv;
        for (; level < MaxLv && StarsFor(level + 1) is var needed && star >= needed; level++)
        {
            if (needed == 0)
                return; // no way up
            star -= needed;
        }
        CurStarCnt = level >= MaxLv ? 0 : star;
        BPStarChgDlg.Invoke();
    }

    /// <summary>Where the pass stood before a gain.</summary>
    public (uint Level, uint Stars) GetPassportStartData(uint endLv, uint endStars, uint gained)
    {
        for (; gained > endStars && endLv > 1; endLv--)
            endStars += StarsFor(endLv);
        return (endLv, endStars - Math.Min(endStars, gained));
    }

    /// <summary>What reaching a level takes, from the one before.</summary>
    uint StarsFor(uint lv) => GetBPLvData(lv)?.BaseData.BattleStar ?? 0;
}
