namespace Mirevo.Client.Economy;

/// <summary>Presents what a season gives.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIHallSeasonAwardShow")]
[Until(Stay.Page)]
public class UIHallSeasonAwardShow : GoodsPage<UIHallSeasonAwardShow, HallSeasonAwardState>
{
    public static void OpenUI(GoodsData? goodsData)
    {
        if (goodsData != null)
            HallSeasonAwardState.Enter(goodsData);
    }
}
