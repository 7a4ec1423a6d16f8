namespace Mirevo.Client.Economy;

/// <summary>A level of the pass with what it gives.</summary>
public class BPAwardItemData(uint lv)
{
    public uint Lv => lv;

    /// <summary>Null if it gives nothing.</summary>
    public BattlePassportLvData? LvData => field ??= BattlePassportMgr.Instance.GetBPLvAwardData(lv);

    public GoodsData[] FreeGoodsDatas => field ??= GoodsOf(LvData?.BaseData.Awards);

    public GoodsData[] ChargeGoodsDatas => field ??= GoodsOf(LvData?.BaseData.ChargeAwards);

    static GoodsData[] GoodsOf(IEnumerable<Award>? awards) =>
        [.. (awards ?? []).Select(BattlePassportMgr.CreatePassportGoodsData).OfType<GoodsData>()];
}
