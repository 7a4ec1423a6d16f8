namespace Mirevo.Client.Economy;

[ResourceConfig("UI/Templates/Hall/Bag/UIHallAwardShow")]
[Until(Stay.Page)]
public class UIHallAwardShow : GoodsPage<UIHallAwardShow, HallAwardShowState>
{
    /// <param name="canShare">Ignored: there is nobody to share it with.</param>
    public static void OpenUI(GoodsData? goodsData, bool canShare)
    {
        if (goodsData != null)
            HallState.Instance.Fsm.EnterState(HallAwardShowState.Name, goodsData);
    }
}
