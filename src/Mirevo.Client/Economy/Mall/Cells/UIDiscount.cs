namespace Mirevo.Client.Economy;

/// <summary>Says that a coupon of the player lowers a price. Hidden if none does.</summary>
public class UIDiscount : Component
{
    public Text _Name;

    MallConsume? _mallConsume;

    public void InitUI(MallConsume? mallConsume)
    {
        _mallConsume = mallConsume;
        Refresh();
    }

    protected override void HookWake()
    {
        _Name.Content = Localization.GetText("Item_Coupon_UIContent_1", true);
        When(BagDataMgr.Instance.DataChangeDlg, Refresh);
    }

    /// <summary>Also while hidden: a coupon may come.</summary>
    void Refresh() => Node.SetActive(_mallConsume?.CalcCostDedutionDatas(1).Count > 0);
}
