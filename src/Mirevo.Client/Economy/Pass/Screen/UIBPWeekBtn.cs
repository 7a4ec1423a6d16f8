namespace Mirevo.Client.Economy;

/// <summary>Chooses a week of the pass.</summary>
public class UIBPWeekBtn : UILink
{
    public Text WeekText;

    /// <summary>Marks: chosen, all but its challenge finished, not open yet, something to collect.</summary>
    public Node Bg, Done, Locked, RedObj;

    uint _week;
    Action<uint>? _onClick;

    public void OnClickWeekBtn() => _onClick?.Invoke(_week);

    public void Init(uint week, bool isSelect, Action<uint> onClick)
    {
        DoInitIfDont();
        (_week, _onClick) = (week, onClick);
        var pass = BattlePassportMgr.Instance;
        var (tasks, isOpen) = (pass.GetWeekTaskListByWeek(week), week <= pass.CurWeek);
        WeekText.Content = Localization.GetText("BattlePassport_Week", week);
        Bg.SetActive(isSelect);
        Locked.SetActive(!isOpen);
        Done.SetActive(isOpen && tasks.TrueForAll(static task => task.IsFinish || task.IsWeekChallenge));
        RedObj.SetActive(isOpen && tasks.Exists(static task => task.IsShowRedPoint));
    }
}
