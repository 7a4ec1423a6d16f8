using Google.Protobuf.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Line-ups that the game recommends for its modes.</summary>
public static class GameLineUps
{
    static readonly Dictionary<uint, List<RecommendData>> _byMode = [];

    /// <summary>What they were made of. Tables that have been read again are other ones.</summary>
    static RepeatedField<GenreData>? _rows;

    extension(CfgDataMgr tables)
    {
        /// <summary>Line-ups by mode id.</summary>
        public static Dictionary<uint, List<RecommendData>> RecommendModualDict => _byMode;

        /// <summary>Line-ups for a mode, or those of mode 0 if it has none; null without either.</summary>
        public List<RecommendData>? RecommandList(uint modual)
        {
            if (_rows != tables.GetAllGenreData())
                Fill(tables);
            return _byMode.GetValueOrDefault(modual) ?? _byMode.GetValueOrDefault(0u);
        }
    }

    static void Fill(CfgDataMgr tables)
    {
        _byMode.Clear();
        _rows = tables.GetAllGenreData();
        foreach (var genre in _rows)
        {
            var pieces = RecommendData.ReadIds(genre.ChessList.Split('|'));
            foreach (var mode in genre.Modes)
                Recommend(tables, genre, (uint)mode, pieces);
        }
    }

    static void Recommend(CfgDataMgr tables, GenreData genre, uint mode, uint[] pieces)
    {
        if (tables.GetLineUpDataByRaceId(genre.RaceId) is not { } lineUp)
        {
            Log.Error("lineItem  is  null raceid --" + genre.RaceId);
            return;
        }
        var offered = _byMode.ListOf(mode);
        if (!offered.Exists(other => other.Name == genre.Name))
            offered.Add(new RecommendData { Name = genre.Name, Difficulty = genre.Difficulty, Data = genre,
                ChessArray = pieces, upData = lineUp });
    }
}
