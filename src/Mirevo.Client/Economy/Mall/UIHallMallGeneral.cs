namespace Mirevo.Client.Economy;

[ResourceConfig("UI/Templates/Hall/Mall/UIHallMallGeneral")]
[Until(Stay.Page)]
public class UIHallMallGeneral : ShelfPage<UIHallMallGeneral, HallMallGeneralState>
{
    /// <param name="arg">An offer, or goods.</param>
    public static void OpenUI(object? arg = null)
    {
        if (arg == null)
            return;
        DestroyInstance();
        if (arg is not uint id || UIHallMall.Find(id) is not { } goods || BagDataMgr.Instance.GetMallTab(goods.MallTab) is not { } tab)
        {
            UIPopupTips.ShowLocalized("HallMall_26");
            return;
        }
        MallGood = goods;
        OpenUI2(tab);
    }

    public static void OpenUI2(MallTabData? tab)
    {
        if (tab == null)
            return;
        DestroyInstance();
        if (tab.Id != (uint)eFuncBoxType.Fragment)
            HallMallGeneralState.Enter(tab);
    }
}

public class HallMallGeneralState : ScreenState<HallMallGeneralState, UIHallMallGeneral>;
