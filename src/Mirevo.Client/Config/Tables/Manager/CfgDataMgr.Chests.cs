/*
 * Looks up award rows by id. Random awards are grouped by PoolId on first use, while the fall and
 * cumulative rows are searched directly in their tables.
 */
namespace Mirevo.Client.Config;

/// <summary>Contents of chests and top-ups.</summary>
public partial class CfgDataMgr
{
    static readonly Dictionary<uint, List<RandChestAward>> _dicRandChestAward = [];

    public static void _InitRandChestAwardInfo() => _dicRandChestAward.FillGroups(_randChestAwardInfo.Datas, row => row.PoolId);

    static void _ClearRandChestAwardInfo() => _dicRandChestAward.Clear();

    public List<RandChestAward> GetRandChestAwardByPoodId(uint poolId)
    {
        // After _ClearRandChestAwardInfo the next call lands here and groups the current rows
        // again.
        if (_dicRandChestAward.Count == 0)
            _InitRandChestAwardInfo();
        return _dicRandChestAward.ListOf(poolId);
    }

    public FallData? GetBoxFallData(uint fallId) => _boxFallInfo.Find(fallId);

    public CumulativeData? GetCumulativeDataById(uint id) => _cumulativeConfig.Find(id);
}
