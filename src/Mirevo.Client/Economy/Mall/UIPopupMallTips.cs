namespace Mirevo.Client.Economy;

/// <summary>Asks whether to buy something at its plain price.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIPopupMallTips")]
[Until(Stay.Page)]
public class UIPopupMallTips : MallQuestion<UIPopupMallTips>
{
    public Text txtDes;

    protected override void ShowOffer(MallConsume offer, int price) => txtDes.Content = Localization.GetText("HallMall_5",
        ((long)price).ToGroupedString(), offer.consumeData!.NameWithin,
        GlobalConfig.Instance.GetQualityColorStr((int)offer.goodsData!.Quality), offer.goodsData.Name);
}
