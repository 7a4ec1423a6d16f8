/*
 * Shows the chosen package of a CGroupBuy in full, with a tab for each one on sale. HookUpdate and
 * a successful payment both ask for the record again, and Show redraws tabs and package from it.
 * The chosen index outlives redraws, so new numbers don't throw the player back to the first tab.
 */
namespace Mirevo.Client.Economy;

/// <summary>One package, and tabs for the others. The number of buyers goes on while the player looks.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallGroupBuy")]
public class UIHallGroupBuy : EventPage<CGroupBuy>
{
    const string AskKey = "ReqGroupBuyActRecord";
    const float AskInterval = 10_000;

    /// <summary>The dearer, the nobler.</summary>
    static readonly string[] _contentBgNames = ["ui_tgfl_bronebg", "ui_tgfl_silverbg", "ui_tgfl_goldenbg"];

    public PackageTab Tab;
    public Node Tabs;
    public GroupPackView Pack;

    readonly List<PackageTab> _tabs = [];
    int _currentIndex;

    protected override void HookUpdate()
    {
        if (Activity is { } activity && Util.OperateCD.IsOperate(AskKey, AskInterval))
            activity.ReqActRecord();
    }

    protected override void HookEnable()
    {
        base.HookEnable();
        // The new purchase must reach SelfBoughtNumber before the button offers to collect the
        // package.
        When(PayManager.Instance.OnPaySuccess, () => Activity?.ReqActRecord());
    }

    protected override void Show(CGroupBuy activity)
    {
        var packs = activity.ListTaskGroupBuy;
        // Without packages the limit below would be -1.
        if (packs.Count == 0)
            return;
        // The list may have become shorter: index 4 with 3 packages becomes 2.
        _currentIndex = Math.Min(_currentIndex, packs.Count - 1);
        _tabs.ShowFor([.. Enumerable.Range(0, packs.Count)], Tab, Tabs, (tab, index) => tab.Show(
            Localization.GetCfgText(packs[index].Package.Desc), BackOf(index), index == _currentIndex, () => OnBtnGiftSwitch(index),
            packs[index].CanGet || packs[index].HasProgressAwardCanGot));
        Pack.Show(activity, packs[_currentIndex], BackOf(_currentIndex));
    }

    void OnBtnGiftSwitch(int index)
    {
        _currentIndex = index;
        Redraw();
    }

    /// <summary>
    /// From the third package on, all share the last background.
    /// </summary>
    static string BackOf(int index) => _contentBgNames[Math.Min(index, _contentBgNames.Length - 1)];
}
