/*
 * Connects the events of BagDataMgr to the windows that answer them, so the bag itself needn't
 * know any window. Initialize ties each event to one method. Most open a window at once; opened
 * chests take a routine, which picks the window by the way the chest opens, may wait for it to
 * close, and then hands the awards to ChessSkinManager one at a time.
 */
using System.Collections;

namespace Mirevo.Client.Economy;

/// <summary>What the player sees of the things that happen to the bag.</summary>
sealed class BagWindows : Singleton<BagWindows>, IPlayerData
{
    const float PauseBetweenSkins = .5f;

    public override void Initialize()
    {
        var bag = BagDataMgr.Instance;
        When(bag.BuyingDlg, CloseQuestions);
        When(bag.SoldDlg, ShowPrice);
        When(bag.ChestsOpenedDlg, ShowContents);
        When(bag.LentDlg, ShowLent);
    }

    static void CloseQuestions()
    {
        UIPopupFastCharge.DestroyInstance();
        MallPurchase.Ended.Invoke();
    }

    static void ShowPrice(List<AwardConsumeHandler.AppendAward> price)
    {
        // With the bag open, the price flies to its counter and the player stays on the page;
        // elsewhere it gets the usual award window.
        if (UIHallBag.HasInstance)
            FunctionSkip.OpenUI("UIPopupAwardFly", price.ConvertAll(static one => one.award));
        else
            UIPopupAward.Show(price);
    }

    static void ShowLent(CSRspUseExperienceCard card, GoodsData? lent)
    {
        // Without goods to show, the window has to make do with the server's reply.
        if (lent == null)
            UIPopupUseExp.OpenUI(card);
        else
            UIPopupUseExp.OpenUI(lent);
    }

    /// <summary>
    /// The routine runs on the scheduler rather than on a window, so it goes on when the chest's
    /// popup closes.
    /// </summary>
    static void ShowContents(List<AwardConsumeHandler.AppendAward> awards, IList<Consume> used) =>
        Scheduler.Instance.StartRoutine(ShowOpenRandChestTips(awards, used));

    static IEnumerator ShowOpenRandChestTips(List<AwardConsumeHandler.AppendAward> awards, IList<Consume> consumes)
    {
        var boxes = consumes.Select(static part => GoodsData.Create(part.Id, part.Count)).OfType<GoodsDataBox>().ToList();
        if (boxes.Count > 1)
            Log.Error("Only one kind of chest can be opened at a time.");
        // Exactly one chest, or nothing used at all, goes on. Two kinds of chest, or goods used
        // without any chest among them, end here, and then the skins below aren't added either.
        if (boxes.Count != 1 && consumes.Count > 0)
            yield break;
        var box = boxes.FirstOrDefault();
        // Nothing used means no box, and the awards are shown as a plain list.
        switch (box?.Opening ?? ChestOpening.List)
        {
            case ChestOpening.Picture:
                UIPopupRandomBox.OpneUI(box);
                // Holds the awards back until the picture has closed, whether by itself or by the
                // back key; shown earlier, they would give the contents away.
                yield return UIPopupRandomBox.Closing();
                UIPopupAward.Show(awards);
                break;
            case ChestOpening.Stage or ChestOpening.PreciousStage:
                UIPopupCommonOpenBox.OpenUI(awards, box!);
                break;
            case ChestOpening.List:
                UIPopupAward.Show(awards);
                break;
        }
        foreach (var award in awards)
        {
            // Reached after each way of opening, and not held up by the award window. Three awards
            // are added at 0, .5 and 1 second.
            ChessSkinManager.Instance.AddGoods(award);
            yield return Wait.Seconds(PauseBetweenSkins);
        }
    }
}
