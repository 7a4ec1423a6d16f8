/*
 * Draws a day's tab from the activity's state and passes clicks on to the page. NewPlayerPage
 * calls Init again on every drawing, and the chosen tab gets no callback, so pressing it does
 * nothing.
 */
namespace Mirevo.Client.Economy;

/// <summary>The tab of a day.</summary>
public class UINewPlayerDayBtn : Component
{
    static readonly Color _chosenColor = Utility.RGBAToColor(0x4A2A17FF);

    public Text Text1;
    public Node Chosen, RedPointObj;

    /// <summary>All is done; or the day is still to come.</summary>
    public Node Finished, Locked;

    uint _day;
    Action<uint>? _onClick;

    public void Init(uint day, bool isChosen, CNewPlayer activity, Action<uint> onClick)
    {
        (_day, _onClick) = (day, isChosen ? null : onClick);
        (Text1.Content, Text1.Color) = (Localization.GetText("Activity_NoviceDay", day), isChosen ? _chosenColor : Color.White);
        Chosen.SetActive(isChosen);
        // 0 is finished and 2 is locked; any other state shows neither mark.
        var state = activity.CheckTaskStateByWeek(day);
        Finished.SetActive(state == 0);
        Locked.SetActive(state == 2);
        RedPointObj.SetActive(activity.CheckTaskCanGetAward(day));
    }

    public void OnClickWeekBtn() => _onClick?.Invoke(_day);
}
