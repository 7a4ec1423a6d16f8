/*
 * Ties an event to the package sold for it, and hides the event once that is paid. InitCustom
 * admits only four payment channels, InitConfig finds the package by the event's GroupId, and
 * OpenUI checks the payment history. The two classes at the end only add their type and page.
 */
namespace Mirevo.Client.Economy;

/// <summary>A package that can be bought once, while the event lasts. Only some editions sell it.</summary>
public abstract class GiftPackage : CActivity
{
    public override bool CanShowForReview => true;

    public ChargeData? ChargeData { get; private set; }

    protected override IEnumerable<Award> Sources => ChargeData?.Awards ?? [];

    static CHANELTYPE Channel => (CHANELTYPE)PlatformBridge.Instance.GetPayChannelId();

    public override bool InitCustom() => PayManager.PayOpened
        && Channel is CHANELTYPE.GooglePay or CHANELTYPE.IosPay or CHANELTYPE.VietnamGoogleBattle or CHANELTYPE.VietnamIosBattle;

    public override bool InitConfig()
    {
        // Null if the channel has no package for this group; then Sources is empty and GetIsPaid
        // is false.
        ChargeData = ShopMgr.Instance.GetChargeDatas(Channel, CHARGETYPE.ChargeGift).Find(package => package.PrivatePara == GroupId);
        return true;
    }

    public bool GetIsPaid() => ChargeData != null && SelfPlayerInfo.PayHistoryDic.ContainsKey(ChargeData.Id);

    public override bool OpenUI() => IsOpen && ShowATTime && !GetIsPaid();

    protected override void Take(CSDTActivityGroup own) => state = State.Open;
}

public class CPelnoCyberWeek : GiftPackage
{
    public override int ATType => ActivityType.PelnoCyberWeek;
    public override uint AttachType => AttachTab.UIHallPelnoCyberWeek;
}

public class CPelnoYearEnd : GiftPackage
{
    public override int ATType => ActivityType.PelnoYearEnd;
    public override uint AttachType => AttachTab.UIHallPelnoYearEnd;
}
