namespace Mirevo.Client.Economy;

/// <summary>Sells a part of the pass for real money for a while. The server names the offer in the data of the pass.</summary>
public abstract class PassOfferActivity : CActivity
{
    /// <summary>The window that shows passes.</summary>
    const int PassWindow = 12;

    /// <summary>Null without an offer.</summary>
    public PassportChargeData? passportChargeData { get; private set; }

    /// <summary>The whole pass comes first; null if nothing is offered.</summary>
    public static PassportChargeData? Best =>
        ((ActivityManager.Instance.GetFromAT(ActivityType.PasspsrtType2)
            ?? ActivityManager.Instance.GetFromAT(ActivityType.PasspsrtType3)) as PassOfferActivity)?.passportChargeData;

    public override int Kind => PassWindow;

    public override bool CanShowForReview => true;

    public override bool InitCustom() => PayManager.PayOpened;

    public override bool OpenUI() => PassportChargeData.CheckPassportActivityIsVaild(passportChargeData?.passportActivity, AT);

    public override void Login(CSRspLogin rsp) => TakeOffer(rsp.Passport);

    public override void UpdatePassportActivity(CSNtfPassportOpen ntf) => TakeOffer(ntf.Passport);

    /// <summary>The offer ends earlier or later than it said.</summary>
    public override void UpdateActivityGroup(CSNtfActivityGroup ntf)
    {
        if (passportChargeData?.passportActivity is not { } offer
            || ntf.Group.FirstOrDefault(group => group.Id == offer.GroupId) is not { } changed)
            return;
        (offer.BeginTime, offer.EndTime) = (Util.ReadUtc(changed.BeginTime), Util.ReadUtc(changed.EndTime));
    }

    void TakeOffer(CSDTPassport? pass) =>
        passportChargeData = PassportChargeData.Creat(
            pass?.BuyPassportActivity.FirstOrDefault(offer => PassportChargeData.CheckPassportActivityIsVaild(offer, AT)));
}

/// <summary>Sells the whole paid pass.</summary>
public class CPasspsrtType2 : PassOfferActivity
{
    public override int ATType => ActivityType.PasspsrtType2;
}

/// <summary>Sells the pass together with levels.</summary>
public class CPasspsrtType3 : PassOfferActivity
{
    public override int ATType => ActivityType.PasspsrtType3;
}
