namespace Mirevo.Client.Economy;

/// <summary>
/// Sells a pass with a button for each way to pay: its own currencies, and real money while the server offers that. As long as such a
/// payment is under way, nothing else can be bought here.
/// </summary>
public abstract class PassSale : UILink
{
    public UIBuyBtn DiamondBtn, ChargeBtn;

    /// <summary>Until the offer for real money ends.</summary>
    public Node TimeObj;
    public Text EndTimeTxt;

    /// <summary>The product that was last paid for here.</summary>
    string _channelInfoStr = "";

    /// <summary>Null while the pass isn't offered for real money.</summary>
    public PassportChargeData? Offer => (ActivityManager.Instance.GetFromAT(Activity) as PassOfferActivity)?.passportChargeData;

    /// <summary>One of <see cref="ActivityType"/>.</summary>
    protected abstract int Activity { get; }

    /// <inheritdoc cref="PassPurchase.Question"/>
    protected virtual (string Title, string Text) Question => ("BattlePassport_Tips_5", "BattlePassport_Tips_19");

    /// <summary>Too few donuts lead to the mall. Otherwise, those that are missing can be bought on the spot.</summary>
    protected virtual bool IsMallOffered => true;

    /// <summary>Where donuts are sold, only accounts of the mainland pay with candy.</summary>
    static bool SellsForCandy => !PayManager.PayOpened || Util.IsChina(SelfPlayerInfo.UserId);

    bool IsPaying => PayManager.Instance.UnfinishPays.Contains(_channelInfoStr);

    /// <param name="datas">The same pass for each of its currencies.</param>
    public abstract void Init(IReadOnlyList<PassportData> datas);

    public virtual void RefreshBtnState()
    {
        var offer = Offer;
        ChargeBtn.Node.SetActive(offer?.ChargeData != null);
        if (offer?.ChargeData is { } row)
            ChargeBtn.Init2(ShopMgr.Instance.GetChannelInfoByChargeData(row, isToUnit: true));
        TimeObj.SetActive(offer is { IsNever: false });
        EndTimeTxt.Content = offer is { IsNever: false } ? TimeText(offer) : "";
    }

    public void OnClickCharge()
    {
        if (IsPaying)
            return;
        if (BattlePassportMgr.Instance.IsCharge)
            UIPopupTips.ShowLocalized("BattlePassport_Tips_4");
        else if (Offer?.ChargeData is { } row)
        {
            _channelInfoStr = row.ChannelInfo;
            PayManager.StartPayOnce(row);
        }
    }

    protected override void HookEnable() => Repeat(RefreshBtnState, 1, 1);

    protected virtual string TimeText(PassportChargeData offer) => offer.TimeLeft;

    protected static PassportData? PaidWith(IEnumerable<PassportData> passes, ITEMTYPE currency) => passes.FirstOrDefault(
        pass => pass.Consumes is [var price, ..] && CfgDataMgr.Instance.GetItemType(price.Id) == currency);

    protected static void ShowPrice(UIBuyBtn button, PassportData? pass)
    {
        button.Node.SetActive(pass != null);
        if (pass != null)
        {
            var price = BattlePassportMgr.Instance.PriceOf(pass);
            button.Init(price);
            button.Ground?.SetGray(price.IsCandy && !SellsForCandy);
        }
    }

    protected void Buy(PassportData? pass)
    {
        if (pass == null || IsPaying)
            return;
        if (BattlePassportMgr.Instance.IsCharge)
            UIPopupTips.ShowLocalized("BattlePassport_Tips_4");
        else if (BattlePassportMgr.Instance.PriceOf(pass) is { IsCandy: true } price && !TakesCandy(price.Now))
            UIPopupTips.ShowLocalized("BattlePassport_10");
        else
            new PassPurchase(BattlePassportMgr.Instance, pass) { Question = Question, TopUp = IsMallOffered ? OpenMall : null }.Pay(false);
    }

    /// <summary>Whoever has donuts for the rest learns later that they don't mix.</summary>
    static bool TakesCandy(uint price)
    {
        var bag = BagDataMgr.Instance;
        var donuts = PayManager.PayOpened ? SelfPlayerInfo.DiamondCoefficient * bag.DonutsShowValue : 0;
        return SellsForCandy && MathF.Ceiling(bag.CandyShowValue + donuts) >= price;
    }

    static void OpenMall()
    {
        UIPopupPassOffers.DestroyInstance();
        UIPopupPassportEnhancedAward.DestroyInstance();
        if (UIBuyPassport.IsVisable)
            UIBuyPassport.Instance.OnClose();
        UIHallCharge.OpenUI();
    }
}
