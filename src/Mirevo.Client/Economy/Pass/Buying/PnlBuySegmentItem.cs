namespace Mirevo.Client.Economy;

/// <summary>Tab of one part of the pass. Parts that the player owns can't be chosen.</summary>
public class PnlBuySegmentItem : UILink
{
    public Text TxtName, TxtSelecteName;

    /// <summary>Frame of a chosen or owned part.</summary>
    public Image ImgSelecte;

    /// <summary>Given back on a click; -1 while the tab isn't needed.</summary>
    [NotAuthored] public int Key = -1;

    uint _typeId;
    Action<int>? _onItemClick;

    bool IsBought => BattlePassportMgr.Instance.GetIsBuyByTypeId(_typeId);

    public override void Initialize() => SetClickEvent(SetClick);

    public void SetItem(string name, int key, Action<int>? onClick, bool isSelect, uint typeId)
    {
        TxtName.Content = TxtSelecteName.Content = name;
        (Key, _onItemClick, _typeId) = (key, onClick, typeId);
        SetItemSelect(isSelect);
    }

    public void SetItemSelect(bool isSelect)
    {
        var bought = IsBought;
        if (bought)
            TxtSelecteName.Color = Color.White;
        ImgSelecte.Node.SetActive(isSelect || bought);
        ImgSelecte.SetSpriteDynamic(bought ? "ui_gmqszs_shangdi3" : "ui_gmqszs_shangdi1");
    }

    public void SetClick()
    {
        if (IsBought)
            UIPopupTips.ShowLocalized("BattlePass_section_TipsContent_2");
        else
            _onItemClick?.Invoke(Key);
    }
}
