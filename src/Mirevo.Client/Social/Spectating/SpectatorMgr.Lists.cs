namespace Mirevo.Client.Social;

/// <summary>Featured matches, by mode and rank, and those of tournaments.</summary>
public partial class SpectatorMgr
{
    /// <summary>For the highest rank if there is no table of ranks.</summary>
    const uint HighestCup = 40;

    /// <summary>Raised with the list's key, see <see cref="GenerateModeDanKey"/>.</summary>
    public readonly Signal<string> WonderfulDataChangeDlg = new();
    public readonly Signal TournamentDataChangeDlg = new();

    readonly Dictionary<string, SpectatorList> _wonderfulDatas = [];

    internal SpectatorList TournamentList { get; private set; } = new(SpectatorData.Championships);

    public static string GenerateModeDanKey(int mode, int dan) => $"{mode}_{dan}";

    /// <summary>The cached list, or null if it was just asked for.</summary>
    public List<SpectatorData>? GetWonderfulDatas(int mode, int dan)
    {
        var list = ListFor(GenerateModeDanKey(mode, dan));
        list.RemoveInvalidData();
        if (list.Datas.Count > 0)
            return list.Datas;
        DoUpdateWonderfulDatas(mode, dan, isNew: true);
        return null;
    }

    /// <param name="isNew">Asks for the first page; otherwise for the next one.</param>
    public void DoUpdateWonderfulDatas(int mode, int dan, bool isNew)
    {
        CalculateCup(dan, true, out var minCup, out var maxCup);
        var key = GenerateModeDanKey(mode, dan);
        AskFor(ListFor(key),
            new CSReqGetRecommendPvp { Type = OBSERVELISTTYPE.ObserveRecommend, Mode = mode, MinCup = minCup, MaxCup = maxCup }, isNew,
            list =>
            {
                list.Datas.Sort(SpectatorData.Compare);
                WonderfulDataChangeDlg.Invoke(key);
            });
    }

    public float GetWonderfulRefreshRemainTime(int mode, int dan) => ListFor(GenerateModeDanKey(mode, dan)).UpdateRemainTime;

    /// <inheritdoc cref="GetWonderfulDatas"/>
    public List<SpectatorData>? GetTournamentDatas()
    {
        if (TournamentList.Datas.Count > 0)
            return TournamentList.Datas;
        DoUpdateTournamentDatas(isNew: true);
        return null;
    }

    /// <inheritdoc cref="DoUpdateWonderfulDatas"/>
    public void DoUpdateTournamentDatas(bool isNew) =>
        AskFor(TournamentList, new CSReqGetRecommendPvp { Type = OBSERVELISTTYPE.ObserveTournament }, isNew,
            _ => TournamentDataChangeDlg.Invoke());

    public float GetTournamentRefreshRemainTime() => TournamentList.UpdateRemainTime;

    /// <summary>The ranks of a class, from the lowest to the highest.</summary>
    /// <param name="dan">A <see cref="CUPTYPE"/>, or −1 for all.</param>
    public static void CalculateCup(int dan, bool bWonderful, out uint minCup, out uint maxCup)
    {
        (minCup, maxCup) = (1, CupDataMgr.Instance.AllCups is [.., var last] ? last.Cup : HighestCup);
        var classes = CupDataMgr.Instance.GetCupClassDatas();
        var offered = bWonderful ? GlobalConfig.Instance.Spectator.Wonderful : GlobalConfig.Instance.Spectator.Follow;
        var (lowest, highest) = offered.Count > 0 ? (offered.Min(), offered.Max()) : (CUPTYPE.CupPawn, CUPTYPE.CupQueen);
        if (dan < 0)
            while (lowest < CUPTYPE.CupQueen && !classes.ContainsKey(lowest))
                lowest++;
        if (classes.GetValueOrDefault(dan < 0 ? lowest : (CUPTYPE)dan) is not { Count: > 0 } cups)
            return;
        minCup = cups[0];
        if (dan >= 0 && (CUPTYPE)dan != highest)
            maxCup = cups[^1];
        if (dan < 0 && bWonderful && classes.GetValueOrDefault(CUPTYPE.CupRook) is [var firstRook, ..])
            minCup = Math.Min(Math.Max(SelfPlayerInfo.PlayerInfo.CurMaxCup, minCup), firstRook);
    }

    /// <summary>Removes a finished match from all lists.</summary>
    public void RemoveSpectatorData(ulong pvpId, string userId)
    {
        if (DropFollowed(match => match.BaseData.PvpId == pvpId))
            FollowDataChangeDlg.Invoke();
        foreach (var (key, list) in _wonderfulDatas.ToArray())
            if (list.Datas.RemoveAll(match => match.BaseData.PvpId == pvpId) > 0)
                WonderfulDataChangeDlg.Invoke(key);
        if (TournamentList.Datas.RemoveAll(match => match.BaseData.PvpId == pvpId) > 0)
            TournamentDataChangeDlg.Invoke();
    }

    /// <summary>What is known, without asking for more.</summary>
    internal SpectatorList ListFor(string key)
    {
        if (!_wonderfulDatas.TryGetValue(key, out var list))
            _wonderfulDatas.Add(key, list = new SpectatorList(SpectatorData.Wonderful));
        return list;
    }

    static void AskFor(SpectatorList list, CSReqGetRecommendPvp request, bool isNew, Action<SpectatorList> arrived)
    {
        if (!isNew)
            request.ModeIndex.Add(list.ModeIndex);
        Hall.Ask(request, (CSRspGetRecommendPvp page) =>
        {
            if (!isNew && page.Recommends.Count == 0)
                return; // the list has ended
            list.UpdateDatas(isNew, page);
            arrived(list);
        });
    }

    void CheckWonderfulDatas()
    {
        foreach (var (key, list) in _wonderfulDatas)
            if (list.RemoveInvalidData())
            {
                WonderfulDataChangeDlg.Invoke(key);
                return; // a listener may have asked for another list; the next look finds the rest
            }
    }

    void ForgetLists()
    {
        _wonderfulDatas.Clear();
        TournamentList = new(SpectatorData.Championships);
    }
}
