namespace Mirevo.Client.Economy;

/// <summary>How many goods of a type can, and must, be in use. Types without a row in the table have exactly one.</summary>
public static class GoodsCtrlCheck
{
    public static bool CheckCanEquip(ITEMTYPE tp, int hasCnt) => CfgDataMgr.GetGoodsCfgData(tp) is not { } row
        ? hasCnt < 1
        : row.MaxSetCount == 1 || row.MaxSetCount == row.MinSetCount || hasCnt < row.MaxSetCount;

    public static bool CheckCanCancelEquip(ITEMTYPE tp, int hasCnt) => hasCnt > (CfgDataMgr.GetGoodsCfgData(tp)?.MinSetCount ?? 1);

    public static bool CheckNeedRandom(ITEMTYPE tp) => true;
}
