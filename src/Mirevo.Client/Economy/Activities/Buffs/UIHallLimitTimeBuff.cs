namespace Mirevo.Client.Economy;

/// <summary>More experience or candy: how much, and since when.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallLimitTimeBuff")]
public class UIHallLimitTimeBuff : EventPage<CLimitTimeBuff>
{
    public Text TxtStatus, Exp, Candy;
    public Node goExpUpBG, goCandyUpBG;

    public override Action? ShowRuleClick => static () =>
        UIPopupRules.Show(Localization.GetText("Activity_TimeLimitBuff"), tips: Localization.GetText("Activity_TimeLimitBuff_Title_1"));

    public void OnShowExpBuffTips() =>
        Explain(goExpUpBG, BuffEffectType.Exp, "Activity_TimeLimitBuff_Tips_9", "Activity_TimeLimitBuff_Add_Buff_Exp");

    public void OnShowCandyBuffTips() =>
        Explain(goCandyUpBG, BuffEffectType.Money, "Activity_TimeLimitBuff_Tips_8", "Activity_TimeLimitBuff_Add_Buff_Candy");

    protected override void Show(CLimitTimeBuff activity)
    {
        TxtStatus.Content = Localization.GetText(activity.IsOpen ? "Activity_TimeLimitBuff_Tips_6" : "Activity_TimeLimitBuff_Tips_5");
        Show(activity, BuffEffectType.Exp, goExpUpBG, Exp);
        Show(activity, BuffEffectType.Money, goCandyUpBG, Candy);
    }

    static void Show(CLimitTimeBuff activity, BuffEffectType type, Node badge, Text factor)
    {
        badge.SetActive(activity.IsOpen && activity.GetBuffStartByType(type) != null);
        factor.Content = $"×{activity.GetTimeLimitAddCount(type):0.##}";
    }

    /// <summary>Nothing if the bonus has run out.</summary>
    void Explain(Node badge, BuffEffectType type, string title, string text)
    {
        if (Activity is { IsShow: true } activity && activity.GetBuffStartByType(type) is { } times
            && times.BuffEndTime - Util.GetSvrUtcTime() is > 0 and var left)
            UIPopupTipsExt.ShowItem(badge, Localization.GetText(title), Localization.GetText(text, activity.GetTimeLimitAddCount(type),
                Util.TimeToString((uint)left, int.MaxValue, bSimple: true)), eTipsPos.Below, isNeedShade: true);
    }
}
