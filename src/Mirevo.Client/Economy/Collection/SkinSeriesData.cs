namespace Mirevo.Client.Economy;

/// <summary>A series of skins with what the player has of it now.</summary>
public class SkinSeriesData
{
    /// <summary>From the lowest level.</summary>
    public readonly List<SkinData> listSkinData = [];

    public ChessSkinSeriesData SeriesData { get; private init; }

    public string Name => Localization.GetCfgText(SeriesData.ChessSkinName);

    /// <summary>How many of its skins the player has for good.</summary>
    public int SkinIndexCount => listSkinData.Count(static skin => skin.goodsData.Count > 0);

    /// <summary>When the trial ends, in server seconds; 0 for none.</summary>
    public long CloseSvrTime { get; private init; }

    /// <summary>Some of it is only lent.</summary>
    public bool IsExerienceCard => CloseSvrTime > 0 && SkinIndexCount < SeriesData.SkinIds.Count;

    /// <summary>Of the skins that the piece can wear. With more it wears the same.</summary>
    public int MostStars => CloseSvrTime > 0 ? listSkinData.Count : listSkinData.FindLast(static skin => skin.goodsData.Count > 0)?.lv ?? 0;

    public bool CanSetSkinSeries => CloseSvrTime > 0 || SkinIndexCount > 0;

    /// <summary>The piece shows it.</summary>
    public bool IsSetSeriesId =>
        ChessSkinManager.Instance.CurSetSeriesChessSkinDict.TryGetValue(SeriesData.ChessId, out var shown) && shown == SeriesData.Id;

    /// <summary>The book lists it at present.</summary>
    public bool IsShow => Period.Read(SeriesData.ShowBeginTime, SeriesData.ShowEndTime) is { IsNow: true } shown
        && Util.GetSvrUtcTime() < shown.End;

    /// <summary>What is left of the trial, as text.</summary>
    public string GetUpdateTime =>
        IsExerienceCard && CloseSvrTime - Util.GetSvrUtcTime() is > 0 and var left ? Utility.GetCountDownDayStrMall(left) : "";

    public static SkinSeriesData Create(ChessSkinSeriesData row)
    {
        var series = new SkinSeriesData
        {
            SeriesData = row, CloseSvrTime = ChessSkinManager.Instance.CurSeriesExpireInfo.TryGetValue(row.Id, out var end) ? end : 0,
        };
        SkinData? below = null;
        foreach (var (index, id) in row.SkinIds.Index())
        {
            below = SkinData.CreatSkinData(below, id, row.ChessSkinStage, row.Id, index + 1);
            if (below != null)
                series.listSkinData.Add(below);
        }
        return series;
    }

    /// <summary>What the book shows of a piece's skins, in this order.</summary>
    public static List<SkinSeriesData> ShownFor(uint chessId)
    {
        var shown = ChessSkinManager.Instance.GetChessSkinByChessId(chessId).Select(Create).Where(static series => series.IsShow).ToList();
        shown.Sort(ItemIComparerByQuality);
        return shown;
    }

    /// <summary>What the piece shows comes first, then the best.</summary>
    public static int ItemIComparerByQuality(SkinSeriesData a, SkinSeriesData b) =>
        a.IsSetSeriesId != b.IsSetSeriesId
            ? b.IsSetSeriesId.CompareTo(a.IsSetSeriesId) : b.SeriesData.ChessSkinStage.CompareTo(a.SeriesData.ChessSkinStage);
}
