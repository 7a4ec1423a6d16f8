namespace Mirevo.Client.Economy;

/// <summary>An award that comes with buying levels of the pass.</summary>
public class BuyLVData
{
    public uint AwdId;

    public int AwdCnt;

    /// <summary>The level that gives it.</summary>
    public uint level;

    /// <summary>Lies beyond the levels that are being bought: shown locked.</summary>
    public bool IsMoreAward;

    /// <summary>Position in the list; set by the row.</summary>
    public int Idx;

    /// <summary>Receives <see cref="Idx"/> after a click.</summary>
    public Action<int>? ClickAction;

    GoodsData? _goodsData;

    /// <summary>Null if there is no such item. Made once: later changes of the award don't matter.</summary>
    public GoodsData? GdData => _goodsData ??= BattlePassportMgr.Instance.CreateGoodsByAward(AwdId, AwdCnt);
}
