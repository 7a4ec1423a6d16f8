/*
 * Shows the players to recruit or those already recruited as a row of cards, with two tabs, arrows
 * to page and red points for waiting awards. Turn switches the tab and scrolls back to the start;
 * Show redraws everything from the activity. The tasks and the input of a recruiter's id open in
 * popups of their own.
 */
namespace Mirevo.Client.Economy;

/// <summary>Whom the player can recruit and whom he has, with the ways to the tasks of both sides.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallFriendsRecruit")]
public class UIHallFriendsRecruit : EventPage<CFriendsRecruit>
{
    const float PageTime = .3f;

    public Node ImgRecruitTaskRedPoint, ImgByRecruitTaskRedPoint, BtnInputRecruitersID, Newcomer, UICommonEmpty, BtnToLeft, BtnToRight;
    public TabButtonChildItem BtnToggleCanRecruiters, BtnToggleAlreadyRecruiters;
    public ScrollViewFiller ScrollViewFiller;
    public UIFiendsRecruitPlayerItem PnlPlayerItem;

    bool _isCanView = true;

    /// <summary>Cards that are completely in sight.</summary>
    int _pageViewCount;

    /// <summary>Shows those who can still be recruited, or those who were.</summary>
    public void Turn(bool isCan)
    {
        _isCanView = isCan;
        Redraw();
        // The other list can be shorter, so the old scroll position means nothing for it.
        ScrollViewFiller.WidthSkipToIndex(0);
        ScrollViewFiller.RefreshItems();
    }

    public void OnToLeftClick() =>
        ScrollViewFiller.WidthMoveToIndex2(ScrollViewFiller.StartIdx - 1 - _pageViewCount, PageTime);

    /// <summary>The card that is only half in sight becomes the first.</summary>
    public void OnToRightClick()
    {
        // With 12 players and EndIdx 5 it moves to index 4, the last card that was begun. At the
        // end of the list, or before it is filled, nothing happens.
        if (ScrollViewFiller.EndIdx < ScrollViewFiller.ItemsParams?.Count)
            ScrollViewFiller.WidthMoveToIndex2(ScrollViewFiller.EndIdx - 1, PageTime);
    }

    public void ShowTasks(bool isRecruit) => UIPopupFiendsRecruitTask.ShowUI(Activity, isRecruit);

    public void EnterRecruiter() => UIPopupFiendsRecruit.ShowUI(Activity, isSucceed: false);

    protected override void Begin(CFriendsRecruit activity) => _isCanView = true;

    protected override void Show(CFriendsRecruit activity)
    {
        var players = activity.GetRecruitPlayer(_isCanView);
        ScrollViewFiller.Template = PnlPlayerItem.Node;
        ScrollViewFiller.ItemsParams = players;
        ScrollViewFiller.RefreshItems();
        // Has to follow RefreshItems, which sets the indices for the new list. StartIdx 0 and
        // EndIdx 5 give 4, as the fifth card counts as cut off.
        _pageViewCount = ScrollViewFiller.EndIdx - ScrollViewFiller.StartIdx - 1;
        // Both arrows depend on the number of players, not on the position. With 4 full cards they
        // appear from 6 players on.
        BtnToLeft.SetActive(players.Count > _pageViewCount + 1);
        BtnToRight.SetActive(players.Count > _pageViewCount + 1);
        UICommonEmpty.SetActive(players.Count == 0);
        BtnToggleCanRecruiters.Active = _isCanView;
        BtnToggleAlreadyRecruiters.Active = !_isCanView;
        var isForNewcomers = activity.GetTasksInfo(isRecruit: false).Count > 0;
        Newcomer.SetActive(isForNewcomers);
        // Goes away once the recruiter is known, as there is nothing left to enter.
        BtnInputRecruitersID.SetActive(isForNewcomers && !activity.IsByRecruit);
        ImgRecruitTaskRedPoint.SetActive(activity.GetRecruitedRedPoint());
        ImgByRecruitTaskRedPoint.SetActive(activity.GetByRecruitedRedPoint());
    }

    protected override void HookDisable()
    {
        base.HookDisable();
        // Both popups work on this page's activity, so they close with it.
        UIPopupFiendsRecruit.DestroyInstance();
        UIPopupFiendsRecruitTask.DestroyInstance();
    }
}
