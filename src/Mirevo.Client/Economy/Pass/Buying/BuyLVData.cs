namespace Mirevo.Client.Economy;

/// <summary>An award that comes with buying levels of the pass.</summary>
public class BuyLVData
{
    public uint AwdId;

    public int AwdCnt;

    /// <summary>The level that gives it.</summary>
    public uint level;

    /// <summary>Lies beyond the levels that are being bought.</summary>
    public bool IsMoreAward;

    /// <summary>Null if there is no such item.</summary>
    public GoodsData? GdData => BattlePassportMgr.CreateGoodsByAward(AwdId, AwdCnt);
}
