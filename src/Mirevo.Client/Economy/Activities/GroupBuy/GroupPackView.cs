namespace Mirevo.Client.Economy;

/// <summary>A package of a group buy, and the gifts that come with it once enough players have bought it.</summary>
public class GroupPackView : Component
{
    /// <summary>Behind the contents.</summary>
    public Image PnlGiftShow;
    public Text Remain, BoughtNumber, BuyOrGetText;
    public GoodsStrip Content;

    /// <summary>The gifts lie along the bar, each where its number of buyers fills it.</summary>
    public Image Slider;
    public GroupStepView Step;
    public Node Steps, RedNotice;

    readonly List<GroupStepView> _steps = [];
    CGroupBuy? _activity;
    GrouponTaskInfo? _pack;

    public void Show(CGroupBuy activity, GrouponTaskInfo pack, string back)
    {
        (_activity, _pack) = (activity, pack);
        PnlGiftShow.SetSpriteDynamic(back);
        Remain.Content = Localization.GetText("Activity_Groupon_LeftCount", pack.Left);
        BoughtNumber.Content = Localization.GetText("Activity_GroupBuy_PeopleProgress_", pack.GrouponNumber);
        Slider.FillAmount = pack.SliderProgress;
        BuyOrGetText.Content = pack.CanGet
            ? Localization.GetText("Common_Get") : ShopMgr.Instance.GetChannelInfoByChargeData(pack.Package, isToUnit: true);
        RedNotice.SetActive(pack.CanGet);
        Content.Show(pack.Package.Awards);
        _steps.ShowFor([.. Enumerable.Range(0, pack.Steps.Count)], Step, Steps, (view, step) => view.Show(activity, pack, step));
    }

    /// <summary>Takes what was paid, or buys another one.</summary>
    public void BuyOrGet()
    {
        if (_activity == null || _pack == null)
            return;
        if (_pack.CanGet)
            _activity.Collect(_pack);
        else if (_pack.Left == 0)
            UIPopupTips.ShowLocalized("Activity_Groupon_BoughtLimitation");
        else
            PayManager.StartPayOnce(_pack.Package);
    }
}

/// <summary>The gift for a number of buyers.</summary>
public class GroupStepView : Component
{
    public Text TxtScore;

    /// <summary>There are enough buyers; it was collected; it waits for this player.</summary>
    public Node ImgBoard, ImgDone, RedStep;

    CGroupBuy? _activity;
    GrouponTaskInfo? _pack;
    int _step;

    public void Show(CGroupBuy activity, GrouponTaskInfo pack, int step)
    {
        (_activity, _pack, _step) = (activity, pack, step);
        var place = new Vector2(GrouponTaskInfo.PlaceOf(step), .5f);
        (RectNode.AnchorMin, RectNode.AnchorMax) = (place, place);
        TxtScore.Content = Localization.GetText($"Activity_GroupBuy_PeopleProgress_{step + 1}", pack.Steps[step].Buyers);
        ImgBoard.SetActive(pack.GrouponNumber >= pack.Steps[step].Buyers);
        ImgDone.SetActive(pack.Steps[step].IsGot);
        RedStep.SetActive(pack.IsWaiting(pack.Steps[step]));
    }

    /// <summary>Shows what it will be until there are enough buyers.</summary>
    public void Click()
    {
        if (_activity == null || _pack?.Steps[_step] is not { } step)
            return;
        if (_pack.GrouponNumber < step.Buyers)
            UIPopupGoodsTips.ShowAwards(Node, [.. step.Awards]);
        else if (step.IsGot)
            UIPopupTips.ShowLocalized("BattlePassport_Tips_8");
        else
            _activity.Collect(_pack, _step);
    }
}
