namespace Mirevo.Client.Economy;

/// <summary>For a while no defeat costs rank.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UILimitTimeProtectDan")]
public class UILimitTimeProtectDan : EventPage<CLimitTimeBuff>
{
    public Text TxtDesContent, TxtTimeContent, TxtStatus, TxtReFreshTime;
    public GrayGraphics StatusFlag;
    public Node Ui_duanwei_icon, TaskPlace;
    public TaskRow Row;

    protected override void Show(CLimitTimeBuff activity)
    {
        TxtStatus.Content = Localization.GetText(activity.IsOpen ? "Tournament_Championship_Progress_Running" : "BattlePassport_Tops_2");
        StatusFlag.SetGray(!activity.IsOpen);
        Ui_duanwei_icon.SetActive(activity.IsOpen);
        var team = Localization.GetText(activity.Ref?.TeamState == ACTIVITYTEAMSTATE.Teamin ? "Friend_Team_Title" : "Mode_Class_0");
        TxtDesContent.Content = activity.Ranks is var (low, high)
            ? Localization.GetText("Activity_Buff_Des_2", team, activity.GetPvpModeDesc(Localization.ListMark), NameOf(low), NameOf(high))
            : Localization.GetText("Activity_Buff_4", activity.GetPvpModeDesc(Localization.ListMark));
        TxtTimeContent.Content = TimesOf(activity.Ref);
        TxtReFreshTime.Content = Localization.GetText("Activity_Buff_Des_4", SelfPlayerInfo.PlayerInfo.ServerRefreshLocalTime);
        TaskPlace.SetActive(activity.Task != null);
        Row.Node.SetActive(activity.Task != null);
        Row.SetFillParam(activity.Task, 0);
    }

    static string NameOf(uint cup) => CupDataMgr.Instance.GetCupDataByCupID(cup) is { } row ? Localization.GetCfgText(row.Name) : $"{cup}";

    /// <summary>When it counts, if not always.</summary>
    static string TimesOf(ActivityGroupData? row)
    {
        switch (row?.EffectTimeType)
        {
            case EFFECTTIMETYPE.Weekday:
                return PeriodTimeUtil.ParseWeek(row.EffectWeekday, row.TakeEffectTime).GetPeriods();
            case EFFECTTIMETYPE.Fixdatetime:
                using (var dates = PeriodTimeUtil.ParseDate(row.TakeEffectDate, row.TakeEffectTime))
                    return $"{dates.GetDates()}\n{dates.GetPeriodsDesc()}";
            default:
                return "";
        }
    }
}
