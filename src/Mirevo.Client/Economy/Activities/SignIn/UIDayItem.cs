/*
 * Draws one cell of the calendar and keeps its data for the click. SetData sets every visible part
 * anew, so a cell can be reused for another day.
 */
namespace Mirevo.Client.Economy;

/// <summary>A day of the calendar.</summary>
public class UIDayItem : Component
{
    /// <summary>Today stands on a light ground, unless it is chosen.</summary>
    static readonly Color _otherMonth = Utility.RGBAToColor(0xACACACFF), _today = Utility.RGBAToColor(0x4A2A17FF);

    public Text Num;
    public Node tick, choose, gift, self;

    DayViewData _curData;
    bool _isChosen;
    Action<int>? _onClickItem;

    public void SetData(DayViewData data, bool isToday, bool isChosen, Action<int>? onClickItem)
    {
        (_curData, _isChosen, _onClickItem) = (data, isChosen, onClickItem);
        Num.Content = data.isSpecial ? "" : data.day.ToCachedString(); // the gift has its place
        // The first match wins: a day of another month stays grey, and today turns white once it
        // is chosen.
        Num.Color = !data.isCurMonth ? _otherMonth : isToday && !isChosen ? _today : Color.White;
        tick.SetActive(data.isSignIn);
        gift.SetActive(data.isSpecial);
        self.SetActive(isToday);
        choose.SetActive(isChosen);
    }

    public void OnClickItem()
    {
        // A chosen day isn't reported again. Cells of other months have no callback, so a click on
        // them does nothing.
        if (!_isChosen)
            _onClickItem?.Invoke(_curData.day);
        else if (_curData.isSpecial)
            UIPopupTipsExt.ShowItem(Node, "", Localization.GetText("SignIn_Tip_13"), eTipsPos.Above);
    }
}
