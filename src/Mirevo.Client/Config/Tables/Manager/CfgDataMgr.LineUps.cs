/*
 * Reads recommended line-ups straight from their tables, so there is no index here to rebuild
 * after an update.
 */
using Google.Protobuf.Collections;

namespace Mirevo.Client.Config;

/// <summary>Line-ups that the game recommends.</summary>
public partial class CfgDataMgr
{
    public RepeatedField<GenreData> GetAllGenreData() => _genreInfo.Datas;

    public LineUpData? GetLineUpDataByRaceId(uint RaceId) => _lineUpData.Find(RaceId);

    /// <summary>
    /// Builds a new list on each call; video ids 5, 0, 5 and 7 give 5 and 7.
    /// </summary>
    public List<uint> GetAllGenreVideoIds() => [.. _genreInfo.Datas.Select(row => row.VideoId).Where(id => id != 0).Distinct()];
}
