namespace Mirevo.Client.Config;

/// <summary>Line-ups that the game recommends.</summary>
public partial class CfgDataMgr
{
    /// <summary>Line-ups by mode id.</summary>
    public static readonly Dictionary<uint, List<RecommendData>> RecommendModualDict = [];

    static readonly List<GenreData> _listAllGenreData = [];

    /// <summary>Line-ups for a mode, or those of mode 0 if it has none; null without either.</summary>
    public List<RecommendData>? RecommandList(uint modual)
    {
        _CheckGenreInfo();
        return RecommendModualDict.GetValueOrDefault(modual) ?? RecommendModualDict.GetValueOrDefault(0u);
    }

    public List<GenreData> GetAllGenreData()
    {
        _CheckGenreInfo();
        return _listAllGenreData;
    }

    public LineUpData? GetLineUpDataByRaceId(uint RaceId) => _lineUpData.Find(RaceId);

    public List<uint> GetAllGenreVideoIds() => [.. _genreInfo.Datas.Select(row => row.VideoId).Where(id => id != 0).Distinct()];

    public void _CheckGenreInfo()
    {
        if (_listAllGenreData.Count == 0 || RecommendModualDict.Count == 0)
            _InitGenreInfo();
    }

    public static void _ClearGenreInfo()
    {
        _listAllGenreData.Clear();
        RecommendModualDict.Clear();
    }

    public void _InitGenreInfo()
    {
        _listAllGenreData.Clear();
        foreach (var genre in _genreInfo.Datas)
        {
            var pieces = RecommendData.ReadIds(genre.ChessList.Split('|'));
            foreach (var mode in genre.Modes)
                Recommend(genre, (uint)mode, pieces);
            _listAllGenreData.Add(genre);
        }
    }

    void Recommend(GenreData genre, uint mode, uint[] pieces)
    {
        if (GetLineUpDataByRaceId(genre.RaceId) is not { } lineUp)
        {
            Log.Error("lineItem  is  null raceid --" + genre.RaceId);
            return;
        }
        var offered = RecommendModualDict.ListOf(mode);
        if (!offered.Exists(other => other.Name == genre.Name))
            offered.Add(new RecommendData { Name = genre.Name, Difficulty = genre.Difficulty, Data = genre,
                ChessArray = pieces, upData = lineUp });
    }
}
