/*
 * Shows a wheel of goods and, for the selected one, its name in its quality's colour and its
 * remaining time. InitUI stores selection and callback, then fills the wheel, which gets OnSelect
 * as its handler. OnSelect replaces _data, which both refresh methods read. A timer started on
 * waking keeps the time current.
 */
namespace Mirevo.Client.Economy;

/// <summary>A wheel with the name of the selected item and its remaining time.</summary>
[ResourceConfig("UI/Templates/Hall/UIRotatePanelItem")]
public class UIRotatePanelItem : Component
{
    const float TextInterval = .25f;

    /// <summary>Enough to show all units of a time.</summary>
    const int AllParts = 10;

    [Optional] public UIRotatePanel? RotatePanel;

    [Optional] public Node? ObjValidTime, ObjName;
    [Optional] public TextGraphic? txtRemainTime, TxtName;

    Action<UIDiscMoveItem>? _selectCallback;
    GoodsData? _data;

    /// <param name="spr">Icon for the kind of items.</param>
    public void InitUI(List<GoodsData> datas, GoodsData? curData, Action<UIDiscMoveItem>? selCallback, Sprite? spr)
    {
        (_selectCallback, _data) = (selCallback, curData);
        if (RotatePanel != null)
        {
            RotatePanel.Init(datas, curData, OnSelect);
            if (RotatePanel.ImgIcon is { } icon && icon != null && spr != null)
            {
                icon.Sprite = spr;
                icon.SetNativeSize();
            }
        }
        RefreshName();
    }

    public void RefreshName()
    {
        // Without a selection the object is hidden and the old text stays in it.
        ObjName?.SetActive(_data is not null);
        if (TxtName != null && _data is not null)
            (TxtName.Content, TxtName.Color) = (_data.Name, GlobalConfig.Instance.GetQualityColor((int)_data.Quality));
    }

    public void RefreshRemainTime()
    {
        ObjValidTime?.SetActive(_data is not null);
        // An ExpireTime of 0 has its own text, whatever RemainTime says. Only a RemainTime above 0
        // reaches the cast to uint, where a negative one would wrap.
        if (txtRemainTime != null && _data is not null)
            txtRemainTime.Content = _data.ExpireTime == 0 ? Localization.GetText("GoodsSet_VT_0")
                : _data.RemainTime <= 0 ? Localization.GetText("GoodsSet_VT_1")
                : Localization.GetText("GoodsSet_VT_2", Util.TimeToString((uint)_data.RemainTime, AllParts, bSimple: true));
    }

    protected override void HookWake()
    {
        RefreshRemainTime();
        CallRepeating(RefreshRemainTime, TextInterval, TextInterval);
    }

    void OnSelect(UIDiscMoveItem item)
    {
        // Without a callback, name and time stay with the item from InitUI.
        if (_selectCallback is null)
            return;
        // Runs while _data still holds the previous item.
        _selectCallback(item);
        _data = item.Data;
        RefreshName();
        RefreshRemainTime();
    }
}
