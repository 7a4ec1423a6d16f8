/*
 * Indexes the five tournament tables by id, and tournaments also by group. InitTournamentData
 * fills all six dictionaries at once; it is the update callback of each of the five holders. The
 * TryGet methods only look into the dictionaries, except that TryGetTournamentClassData fills them
 * first if its own is empty.
 */
using System.Diagnostics.CodeAnalysis;

namespace Mirevo.Client.Config;

/// <summary>Tournaments with their classes, rounds, games and awards.</summary>
public partial class CfgDataMgr
{
    /// <summary>
    /// The last row with an id wins, so a row of the player's country replaces the shared one.
    /// </summary>
    public static readonly Dictionary<ulong, TournamentData> TournamentDataDict = [];
    public static readonly Dictionary<ulong, TournamentClassData> TournamentClassDataDict = [];
    public static readonly Dictionary<ulong, TournamentRoundData> TournamentRoundDataDict = [];
    public static readonly Dictionary<ulong, TournamentGamesData> TournamentGamesDataDict = [];
    public static readonly Dictionary<ulong, TournamentAwardsData> TournamentAwardsDataDict = [];
    /// <summary>
    /// Keeps repeated ids: two rows for tournament 10 in group 2 are both listed here, while
    /// TournamentDataDict has only the second.
    /// </summary>
    public static readonly Dictionary<uint, List<TournamentData>> TournamentGroupDataDict = [];

    /// <summary>
    /// Can run repeatedly, since each fill clears its dictionary first. Reading Datas loads tables
    /// that aren't loaded yet.
    /// </summary>
    public static void InitTournamentData()
    {
        TournamentDataDict.FillLast(_tournamentInfo.Datas, row => row.TournamentId);
        TournamentClassDataDict.FillLast(_tournamentClassInfo.Datas, row => row.TournamentClassId);
        TournamentRoundDataDict.FillLast(_tournamentRoundInfo.Datas, row => row.TournamentRoundId);
        TournamentGamesDataDict.FillLast(_tournamentGamesInfo.Datas, row => row.TournamentGamesId);
        TournamentAwardsDataDict.FillLast(_tournamentAwardsInfo.Datas, row => row.TournamentAwardId);
        TournamentGroupDataDict.FillGroups(_tournamentInfo.Datas, row => row.ChampionshipGroup);
    }

    public List<TournamentData> GetTournamentDatas() => [.. _tournamentInfo.Datas];

    /// <summary>
    /// Loads nothing itself, so false can also mean that InitTournamentData hasn't run yet.
    /// </summary>
    public bool TryGetTournamentData(ulong id, [NotNullWhen(true)] out TournamentData? data) =>
        TournamentDataDict.TryGetValue(id, out data);

    public bool TryGetTournamentClassData(ulong id, [NotNullWhen(true)] out TournamentClassData? data)
    {
        if (TournamentClassDataDict.Count == 0)
            InitTournamentData();
        return TournamentClassDataDict.TryGetValue(id, out data);
    }

    public bool TryGetTournamentRoundData(ulong id, [NotNullWhen(true)] out TournamentRoundData? data) =>
        TournamentRoundDataDict.TryGetValue(id, out data);

    public bool TryGetTournamentGamesData(ulong id, [NotNullWhen(true)] out TournamentGamesData? data) =>
        TournamentGamesDataDict.TryGetValue(id, out data);

    public bool TryGetTournamentAwardsData(ulong id, [NotNullWhen(true)] out TournamentAwardsData? data) =>
        TournamentAwardsDataDict.TryGetValue(id, out data);

    /// <summary>
    /// Returns the stored list itself; the next InitTournamentData creates new lists.
    /// </summary>
    public bool TryGetTournamentGroupDatas(uint groupid, [NotNullWhen(true)] out List<TournamentData>? datas) =>
        TournamentGroupDataDict.TryGetValue(groupid, out datas);
}
