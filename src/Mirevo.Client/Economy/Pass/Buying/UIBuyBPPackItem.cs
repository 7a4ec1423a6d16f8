namespace Mirevo.Client.Economy;

/// <summary>Offers a paid pass with levels in large, with the picture of its period.</summary>
public class UIBuyBPPackItem : UINewBuyBPPackItem
{
    public Image PassportImg;

    protected override bool IsMallOffered => true;

    protected override (string Levels, string Price) Texts => ("BattlePassport_BuyPackDes", "BattlePassport_LockValue");

    public override void Init(IReadOnlyList<PassportData> datas)
    {
        base.Init(datas);
        PassportImg.SetSpriteDynamic(CfgDataMgr.Instance.GetPassportPeriodData(BattlePassportMgr.Instance.Period)?.BuyPassportADS);
    }
}
