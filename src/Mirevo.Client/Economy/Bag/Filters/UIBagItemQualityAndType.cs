/*
 * Adds a goods type to the quality choice of BagFilter. OpenUI stores both starting values and the
 * callback, clicks change only the popup's fields, and Confirm passes the pair on. The overrides
 * call their base versions, which handle the quality half.
 */
namespace Mirevo.Client.Economy;

/// <summary>Shows only goods of one rank and one kind.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIBagItemQualityAndType")]
[Until(Stay.Page)]
public class UIBagItemQualityAndType : BagFilter<UIBagItemQualityAndType>
{
    public UIBagTypeBtn btnType;
    public Node TypeList;

    readonly List<UIBagTypeBtn> _btnTypes = [];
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
        // Must follow the assignment, because the buttons compare themselves with CurQuality and
        // _curType to mark the chosen ones.
        Instance.UpdateBtb();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        btnType.Node.SetActive(false);
    }

    protected override void Confirm() => _onclick(CurQuality, _curType);

    protected override void Reset()
    {
        base.Reset();
        // Needs no redraw here: OnClickReset calls UpdateBtb afterwards.
        _curType = ITEMTYPE.Null;
    }

    protected override void UpdateBtb()
    {
        base.UpdateBtb();
        _btnTypes.ShowFor(BagDataMgr.CanSellItemTypes, btnType, TypeList, (button, type) => button.InitUI(type, _curType, ChangeType));
    }

    void ChangeType(ITEMTYPE type)
    {
        _curType = type;
        UpdateBtb();
    }
}
