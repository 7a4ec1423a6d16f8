namespace Mirevo.Client.Economy;

/// <summary>What is good for today and what isn't. The client draws it once a day, and the server keeps it.</summary>
public partial class CSignIn
{
    /// <summary>Lines of the almanac: from which pool, and how many. Pool 4 has a saying.</summary>
    static readonly (uint Pool, int Count)[] _fitLines = [(1, 2), (2, 1), (3, 3)], _avoidLines = [(1, 1), (2, 1)];

    const uint Sayings = 4;

    readonly PbResListHolder<CalendarFitAvoidInfo, FitAvoidItem> _calendarInfo = new("Config/resbin/CalendarFitAvoidInfo.bin");

    /// <summary>The server hasn't taken today's almanac. It is asked again whenever the almanac is shown.</summary>
    bool _isUnsaved;

    static bool CanPlayMelee =>
        SelfPlayerInfo.HasMelee && SelfPlayerInfo.PlayerInfo.Level >= CfgDataMgr.Instance.GetModeDataCfgInfo(PVPMODE.Melee)?.Lvl;

    public FitAvoidItem? GetCalendarData(uint id) => _calendarInfo.Datas.FirstOrDefault(row => row.Id == id);

    public List<FitAvoidItem> GetOnPoolCalendarData(uint pool) =>
        [.. _calendarInfo.Datas.Where(row => row.PoolId == pool).OrderBy(static row => row.Id)];

    /// <summary>Today's lines. Draws them if that has not been done yet.</summary>
    public (List<FitAvoidItem> Fit, List<FitAvoidItem> Avoid) GetAlmanac()
    {
        if (SignInData is not { } data)
            return ([], []);
        if (data.Fit.Count == 0)
            Draw(data);
        if (_isUnsaved)
            Save(data);
        return (Rows(data.Fit), Rows(data.Avoid));
    }

    List<FitAvoidItem> Rows(IEnumerable<uint> ids) => [.. ids.Select(GetCalendarData).OfType<FitAvoidItem>().OrderBy(static row => row.Id)];

    void Draw(CSDTSignData data)
    {
        var drawn = new List<FitAvoidItem>();
        data.Fit.Add(Draw(_fitLines, drawn));
        data.Avoid.Add(Draw(_avoidLines, drawn));
        data.LuckyChess = LuckyChess();
        if (data.FortuneProverb == 0)
            data.FortuneProverb = GetRandomCalendarData(Sayings)?.Id ?? 0;
        _isUnsaved = true;
    }

    void Save(CSDTSignData data)
    {
        _isUnsaved = false;
        Hall.Ask(new CSReqDayFitAvoid { Fit = { data.Fit }, Avoid = { data.Avoid }, LuckyChess = data.LuckyChess,
            FortuneProverb = data.FortuneProverb },
            ended: answer => _isUnsaved = data == SignInData && answer?.Rsp.ErrCode != RESULT.Success, quiet: true);
    }

    /// <param name="drawn">Nothing comes twice.</param>
    uint[] Draw((uint Pool, int Count)[] lines, List<FitAvoidItem> drawn)
    {
        var before = drawn.Count;
        foreach (var (pool, count) in lines)
            for (var i = 0; i < count; i++)
                if (GetRandomCalendarData(pool, drawn) is { } row)
                    drawn.Add(row);
        return [.. drawn.Skip(before).Select(static row => row.Id)];
    }

    /// <summary>Heavier rows come more often.</summary>
    public FitAvoidItem? GetRandomCalendarData(uint pool, IReadOnlyCollection<FitAvoidItem>? without = null)
    {
        var rows = GetOnPoolCalendarData(pool);
        if (pool == 3 && rows.Count > 0 && !CanPlayMelee)
            rows.RemoveAt(0); // it praises the melee
        rows.RemoveAll(row => without?.Contains(row) == true);
        var sum = rows.Sum(static row => (int)row.Weight + 1);
        return rows.MaxBy(row => row.Weight + Rand.Shared.Range(0, sum));
    }

    static uint LuckyChess()
    {
        ChessCardResManager.Instance.GetDatatsByQulityByRaceByProfessions(qulity: 5, race: 0, professions: 0, out var pieces, lv: 1);
        pieces.RemoveAll(static piece => piece.RemoveHeroChessmanIds || piece.CardResId == 0);
        return pieces.Count == 0 ? 0 : (uint)pieces[Rand.Shared.Range(0, pieces.Count)].CardResId;
    }
}
