namespace Mirevo.Client.Economy;

/// <summary>Presents the first thing in a chest of skins, and opens the chest.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIHallChessSkinAwardShow")]
[Until(Stay.Page)]
public class UIHallChessSkinAwardShow : ContentPage<UIHallChessSkinAwardShow, HallChessSkinAwardState, GoodsDataBox>
{
    public GoodsShow Show;
    public UIMallGoodsItemDes Des;
    public UIChestOpenButton UIChestOpenButton;

    public static void OpenUI(GoodsData? box)
    {
        if (box != null)
            HallChessSkinAwardState.Enter(box);
    }

    public override void InitUI(GoodsDataBox box)
    {
        UIChestOpenButton.SetData(box, null);
        var first = box.FirstAward;
        Des.InitUI(first ?? box, null);
        Show.Show(first ?? box);
    }
}

public class HallChessSkinAwardState : BriefScreenState<HallChessSkinAwardState, UIHallChessSkinAwardShow>;
