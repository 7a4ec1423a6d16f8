namespace Mirevo.Client.Economy;

/// <summary>More experience or candy: how much, and since when.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallLimitTimeBuff")]
public class UIHallLimitTimeBuff : EventPage<CLimitTimeBuff>
{
    public Text TxtStatus, Exp, Candy;
    public Node goExpUpBG, goCandyUpBG;

    public override Action? ShowRuleClick => static () =>
        UIPopupRules.Show(Localization.GetText("Activity_TimeLimitBuff"), tips: Localization.GetText("Activity_TimeLimitBuff_Title_1"));

    protected override void Show(CLimitTimeBuff activity)
    {
        TxtStatus.Content = Localization.GetText(activity.IsOpen ? "Activity_TimeLimitBuff_Tips_6" : "Activity_TimeLimitBuff_Tips_5");
        Show(activity, BuffEffectType.Exp, goExpUpBG, Exp);
        Show(activity, BuffEffectType.Money, goCandyUpBG, Candy);
    }

    static void Show(CLimitTimeBuff activity, BuffEffectType type, Node badge, Text factor)
    {
        var times = activity.GetTimeLimitAddCount(type);
        badge.SetActive(times > 1);
        factor.Content = $"×{times:0.##}";
    }
}
