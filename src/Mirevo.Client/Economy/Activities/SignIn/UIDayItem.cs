namespace Mirevo.Client.Economy;

/// <summary>A day of the calendar.</summary>
public class UIDayItem : Component
{
    static readonly Color _otherMonth = Utility.RGBAToColor(0xACACACFF);

    public Text Num;
    public Node tick, choose, gift, self;

    DayViewData _curData;
    bool _isChosen;
    Action<int>? _onClickItem;

    public void SetData(DayViewData data, bool isToday, bool isChosen, Action<int>? onClickItem)
    {
        (_curData, _isChosen, _onClickItem) = (data, isChosen, onClickItem);
        (Num.Content, Num.Color) = (data.day.ToCachedString(), data.isCurMonth ? Color.White : _otherMonth);
        tick.SetActive(data.isSignIn);
        gift.SetActive(data.isSpecial);
        self.SetActive(isToday);
        choose.SetActive(isChosen);
    }

    public void OnClickItem()
    {
        if (!_isChosen)
            _onClickItem?.Invoke(_curData.day);
        else if (_curData.isSpecial)
            UIPopupTipsExt.ShowItem(Node, "", Localization.GetText("SignIn_Tip_13"), eTipsPos.Above);
    }
}
