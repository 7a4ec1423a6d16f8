namespace Mirevo.Client.Economy;

/// <summary>A few things cost less for some days. They lie in a department of the mall that has no door.</summary>
public class CTimeLimitedShop : TimedActivity
{
    public override int ATType => ActivityType.TimeLimitedShop;
    public override uint AttachType => AttachTab.UIHallTimeLimitedShop;
    public override bool CanShowForReview => true;
    protected override Reminder Reminds => Reminder.Once;

    /// <summary>Where its offers lie.</summary>
    public uint MallTab => Ref?.BuffEffects.FirstOrDefault(static effect => effect.Type == (uint)BuffEffectType.Mall)?.Value ?? 0;

    protected override IEnumerable<Award> Sources =>
        BagDataMgr.Instance.DicMallGoods.ListOf(MallTab).SelectMany(static offer => offer.MallGoodsData!.MallGoods.Contents);

    public override bool InitCustom() => OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_TimeLimitedShop);

    /// <summary>Other windows lead here at once, and not only when the player has turned to the page.</summary>
    public override void UpdateBuffActivity(CSNtfBuffAct ntf)
    {
        base.UpdateBuffActivity(ntf);
        if (IsOpen)
            GetOffers(isNew: true, null);
    }

    /// <param name="isNew">Asks the server even if they are known.</param>
    public void GetOffers(bool isNew, Action<IEnumerable<MallGoods>>? show) =>
        BagDataMgr.Instance.Offers.Get(MallTab, isNew, offers =>
        {
            UpdateFunSkinData(remove: false);
            show?.Invoke(offers);
        }, isOfMall: false);
}
