namespace Mirevo.Client.Economy;

/// <summary>Shows only goods of one rank and one kind.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIBagItemQualityAndType")]
[Until(Stay.Page)]
public class UIBagItemQualityAndType : BagFilter<UIBagItemQualityAndType>
{
    public Node TypeList;

    Action<ITEMQUALITY, ITEMTYPE> _onclick;
    ITEMTYPE _curType;

    /// <param name="quality"><see cref="ITEMQUALITY.Null"/> for all.</param>
    /// <param name="type"><see cref="ITEMTYPE.Null"/> for all.</param>
    public static void OpenUI(ITEMQUALITY quality, ITEMTYPE type, Action<ITEMQUALITY, ITEMTYPE> onclick)
    {
        ShowPopup();
        if (!HasInstance)
            return;
        (Instance.CurQuality, Instance._curType, Instance._onclick) = (quality, type, onclick);
        Instance.UpdateBtb();
    }

    protected override void Confirm() => _onclick(CurQuality, _curType);

    protected override void Reset()
    {
        base.Reset();
        _curType = ITEMTYPE.Null;
    }

    protected override void UpdateBtb()
    {
        base.UpdateBtb();
        Fill(TypeList, BagDataMgr.CanSellItemTypes, type => type == ITEMTYPE.Null ? Localization.GetText("Bag_SellQua_0", true) : GoodsData.TypeName(type), type => type == ITEMTYPE.Null ? "" : $"ck_type_{(int)type}", _curType, type => _curType = type);
    }
}
