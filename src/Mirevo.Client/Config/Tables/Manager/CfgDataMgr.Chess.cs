/*
 * Indexes the piece rows by ChessId and the shared picture rows by Type, both on first use.
 * _CheckLoadingChessDataConfig fills the first-row and highest-star dictionaries together, and the
 * piece lookups run it before they read. The picture index is separate, and GetShareInfoByName
 * fills it when it is empty.
 */
namespace Mirevo.Client.Config;

/// <summary>Pieces, and their poses on shared pictures.</summary>
public partial class CfgDataMgr
{
    public static readonly Dictionary<uint, uint> DicMaxChessStar = [];
    public static readonly Dictionary<uint, ChessData> DicChessDataInfo = [];

    static readonly Dictionary<uint, List<ChessShareData>> _dicChessShareList = [];

    /// <summary>The first row of each piece.</summary>
    public Dictionary<uint, ChessData> GetChessData
    {
        get
        {
            _CheckLoadingChessDataConfig();
            return DicChessDataInfo;
        }
    }

    public void _CheckLoadingChessDataConfig()
    {
        // One empty dictionary is enough to have both rebuilt.
        if (DicMaxChessStar.Count > 0 && DicChessDataInfo.Count > 0)
            return;
        // The loop below takes the maximum with the value already there, so without this an old,
        // higher star would survive a rebuild.
        DicMaxChessStar.Clear();
        DicChessDataInfo.FillFirst(_chessDataConfig.Datas, row => row.ChessId);
        // A piece without an entry counts as 0, so rows with stars 1, 3 and 2 leave 3.
        foreach (var row in _chessDataConfig.Datas)
            DicMaxChessStar[row.ChessId] = Math.Max(row.Star, DicMaxChessStar.GetValueOrDefault(row.ChessId));
    }

    public uint GetMaxStarById(uint id)
    {
        _CheckLoadingChessDataConfig();
        return DicMaxChessStar.GetValueOrDefault(id);
    }

    public ChessData? GetChessDataById(uint id) => GetChessData.GetValueOrDefault(id);

    public void _InitChessShareInfo() => _dicChessShareList.FillGroups(_chessSharedata.Datas, row => row.Type);

    static void _ClearChessShareInfo() => _dicChessShareList.Clear();

    public ChessShareData? GetShareInfoByName(uint Type, string iconName)
    {
        if (_dicChessShareList.Count == 0)
            _InitChessShareInfo();
        return _dicChessShareList.GetValueOrDefault(Type)?.Find(row => row.Name == iconName);
    }
}
