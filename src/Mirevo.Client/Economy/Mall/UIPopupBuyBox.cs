namespace Mirevo.Client.Economy;

/// <summary>Asks how many chests to buy, and says what many of them save.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIPopupBuyBox")]
[Until(Stay.Page)]
public class UIPopupBuyBox : BuyManyPopup<UIPopupBuyBox>
{
    const int Ten = 10;

    public Text txtDes2, ScrollText2;
    public Image frame;

    /// <summary>Shown in place of the chest if the offer is advertised with one.</summary>
    public UINetRawImage RawImage;

    public static void OpenUI(MallConsume _mallConsume, int buyCount)
    {
        Open(_mallConsume, buyCount, Localization.GetText("HallMall_6", true));
        if (!HasInstance)
            return;
        if (_mallConsume.goodsData is GoodsDataBox box && box.AwardDatasHide(isrepeat: true) is { Count: > 0 } best)
            Instance.textDes.Content = Localization.GetText("HallMall_33", new Markup(string.Join(' ', best.Select(Describe))));
        Instance.frame.SetSpriteDynamic(_mallConsume.consumeData!.Type switch
        {
            ITEMTYPE.Money => "ui_sc_bg_ty1",
            ITEMTYPE.Diamond => "ui_sc_bg_ty2",
            _ => "ui_sc_bg_ty3",
        });
        Instance.ShowBanner(NoticeManager.Instance.GetBannerDataByTypeById(BANNERTYPE.Mall, _mallConsume.MallId)?.PicUrl ?? "");
    }

    public void AddTen() => Choose(CurCount == 1 ? Ten : CurCount + Ten);

    static string Describe(GoodsData goods) =>
        $"<color=#{GlobalConfig.Instance.GetQualityColorStr((int)goods.Quality)}>{goods.Name}</color> ({goods.TypeStr})";

    /// <summary>Beside each banner lies a smaller picture for this window.</summary>
    void ShowBanner(string banner)
    {
        var ending = banner.LastIndexOf('.');
        RawImage.Node.SetActive(ending > 0);
        if (ending > 0 && banner.Insert(ending, "_BoxRT") is var picture)
            RawImage.SetCDNRes(Util.ProcessLagUrl(picture), picture, null, bSupLoc: true);
    }

    protected override void ShowTotal()
    {
        base.ShowTotal();
        var (offer, count) = (Offer, CurCount);
        var (currency, step) = (offer.consumeData!.NameWithin, offer.MoneyOffCount);
        var bundle = (long)Math.Clamp(offer.MoneyOff, 0, step * offer.CurSellPrice);
        txtDes2.Content = step < 1 ? "" : Localization.GetText("HallMall_34", step, bundle.ToGroupedString(), currency);
        var saved = (long)count * offer.CurSellPrice - offer.GetMallGoodsPrice(count);
        ScrollText2.Content = step < 1 ? ""
            : saved == 0 ? Localization.GetText("HallMallFirstSaving", step - count % step, bundle.ToGroupedString(), currency)
            : Localization.GetText("HallMall_32", saved.ToGroupedString(), currency, step - count % step, bundle.ToGroupedString(),
                currency);
    }
}
