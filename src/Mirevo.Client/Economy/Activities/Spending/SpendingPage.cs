/*
 * Lists the steps of a spending activity and adds the player's total. The base page fills hint and
 * list; each subclass names its texts and extends Show with its own total, a number for payments
 * and a strip of currencies for spending.
 */
namespace Mirevo.Client.Economy;

/// <summary>The sums, and what each of them gives.</summary>
public abstract class SpendingPage<TActivity> : EventPage<TActivity> where TActivity : SpendingActivity
{
    public Text Hint;
    public ScrollViewFiller ScrollView;
    public AccumulativeView RewardGradeItem;

    protected abstract string RuleTitle { get; }

    /// <summary>
    /// One text key serves both the hint on the page and the body of the rules popup.
    /// </summary>
    protected abstract string Rule { get; }

    public override Action? ShowRuleClick => () => UIPopupRules.Show(Localization.GetText(RuleTitle), tips: Localization.GetText(Rule));

    protected override void Show(TActivity activity)
    {
        Hint.Content = Localization.GetText(Rule);
        ScrollView.Template = RewardGradeItem.Node;
        // Steps sorts anew on each read, so a collected step moves to its place when the page is
        // shown again.
        ScrollView.ItemsParams = activity.Steps;
        ScrollView.RefreshItems();
    }
}

[ResourceConfig("UI/Templates/Hall/Activity/UIHallAccumulativePay")]
public class UIHallAccumulativePay : SpendingPage<CAccumulativePay>
{
    public Text count;

    protected override string RuleTitle => "Activity_Accumulate_BtnName_1";
    protected override string Rule => "Activity_Accumulate_State_1";

    protected override void Show(CAccumulativePay activity)
    {
        base.Show(activity);
        // The tasks' sums aren't added up; the largest is taken. Without tasks DefaultIfEmpty
        // supplies 0, where Max alone would throw.
        count.Content = ((long)activity.Tasks.Select(static task => task.Accumulate).DefaultIfEmpty().Max()).ToGroupedString();
    }
}

[ResourceConfig("UI/Templates/Hall/Activity/UIHallAccumulativeCost")]
public class UIHallAccumulativeCost : SpendingPage<CAccumulativeCost>
{
    public GoodsStrip Spent;

    protected override string RuleTitle => "Activity_Accumulate_BtnName_2";
    protected override string Rule => "Activity_Accumulate_State_2";

    protected override void Show(CAccumulativeCost activity)
    {
        base.Show(activity);
        // The order of the array is the order on the page. Currencies for which no goods can be
        // created, or of which nothing was spent, are left out.
        Spent.Show(
            [.. ((int[])[SpendingActivity.Donuts, SpendingActivity.Candy, SpendingActivity.Gingerbread])
                .Select(currency => GoodsData.Create((uint)currency, (uint)activity.GetTaskAccumulateByID(currency)))
                .OfType<GoodsData>().Where(static goods => goods.Count > 0)]);
    }
}
