/*
 * Lists the gifts of a return, with the last one in a place of its own. Each card takes its state
 * from the activity.
 */
namespace Mirevo.Client.Economy;

/// <summary>A gift for each of the first days, the best one last.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallReturn")]
public class UIHallReturn : EventPage<CReturn>
{
    public UIReturnAwardItem UIReturnAwardItem, UIReturnAwardShow;
    public Node Content;

    readonly List<UIReturnAwardItem> _days = [];

    public override Action? ShowRuleClick =>
        static () => UIPopupRules.Show(Localization.GetText("Common_Tips_Rule"), tips: Localization.GetText("Activity_Return_des_1"));

    protected override void Show(CReturn activity)
    {
        var gifts = activity.Gifts;
        // Of seven gifts, six go here and the seventh to UIReturnAwardShow; a single gift leaves
        // this list empty.
        _days.ShowFor([.. gifts.SkipLast(1)], UIReturnAwardItem, Content, (day, gift) => day.InitUI(activity, gift));
        UIReturnAwardShow.Node.SetActive(gifts.Count > 0);
        if (gifts is [.., var last])
            UIReturnAwardShow.InitUI(activity, last);
    }
}
