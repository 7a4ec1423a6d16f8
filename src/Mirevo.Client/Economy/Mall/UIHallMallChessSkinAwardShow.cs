namespace Mirevo.Client.Economy;

/// <summary>Presents the first thing in a chest of skins that the mall sells.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIHallMallChessSkinAwardShow")]
[Until(Stay.Page)]
public class UIHallMallChessSkinAwardShow : ContentPage<UIHallMallChessSkinAwardShow, HallMallChessSkinAwardState, MallGoods>
{
    public GoodsShow Show;
    public MallOfferPanel Panel;

    public static void OpenUI(MallGoods? _mallGoods)
    {
        if (_mallGoods != null)
            HallMallChessSkinAwardState.Enter(_mallGoods);
    }

    public override void InitUI(MallGoods offer)
    {
        Show.Show((offer.GoodsData as GoodsDataBox)?.FirstAward ?? offer.GoodsData);
        Panel.InitUI(offer);
    }
}
