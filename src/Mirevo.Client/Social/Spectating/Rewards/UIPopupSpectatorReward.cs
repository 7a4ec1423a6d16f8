/*
 * Lets the player page through the reward boxes. Arrows and drags both end in TurnTo, which limits
 * the page and then sets title, arrows and scroll position together. When the manager reports a
 * change of the boxes, RefreshBox rebuilds the items and turns to the current page again.
 */
namespace Mirevo.Client.Social;

/// <summary>The boxes for those who watch, three on a page.</summary>
[ResourceConfig("UI/Templates/Hall/Spectator/UIPopupSpectatorReward")]
public class UIPopupSpectatorReward : UIClosableMenu<UIPopupSpectatorReward>
{
    const int BoxShowNum = 3;

    /// <summary>How far the boxes are pulled to turn the page, in pixels.</summary>
    const float MoveNum = 50;

    /// <summary>Seconds in which a page comes in.</summary>
    const float MoveTime = .3f;

    public Text _textTitle, _textDetail2;
    public UISpectatorRewardItem _rewardItem;
    public Node LeftArrow, RightArrow;
    public ScrollViewFiller _svf;

    int _boxCurIndex;

    static SpectatorMgr Spectators => SpectatorMgr.Instance;

    /// <summary>
    /// Rounds up, so 7 boxes give (7 + 2) / 3 = 3 pages. At least 1, since Math.Clamp in TurnTo
    /// throws if its upper bound is below 0.
    /// </summary>
    static int PageCount => Math.Max(1, (Spectators.boxInfo.Count + BoxShowNum - 1) / BoxShowNum);

    public static void OpenUI()
    {
        ShowPopup();
        // Opens at the page of a box that is ready: index 4 is on page 4 / 3 = 1. Without such a
        // box it is the first page.
        Instance.TurnTo(Spectators.GetNextActiveBoxInfo()?.index / BoxShowNum ?? 0);
    }

    public void OnLeftClick() => TurnTo(_boxCurIndex - 1);

    public void OnRightClick() => TurnTo(_boxCurIndex + 1);

    protected override void OnInitialize()
    {
        base.OnInitialize();
        _rewardItem.Node.SetActive(false);
        ((ScrollViewOnDragFiller)_svf.ScrollView!).DragEndVector = MoveBox;
    }

    protected override void OnVisable() => Follow(Spectators.On_OBSERVE_TASK_AWARD_Change, RefreshBox);

    /// <summary>A page that was hardly pulled comes back.</summary>
    void MoveBox(Vector3 way, Vector3 end) => TurnTo(_boxCurIndex - (Math.Abs(way.X) < MoveNum ? 0 : Math.Sign(way.X)));

    void TurnTo(int page)
    {
        // Callers simply add or subtract one, so a step beyond either end is caught here.
        _boxCurIndex = Math.Clamp(page, 0, PageCount - 1);
        _textTitle.Content = Localization.GetText("Spectator_Season0", _boxCurIndex + 1, PageCount);
        LeftArrow.SetActive(_boxCurIndex > 0);
        RightArrow.SetActive(_boxCurIndex < PageCount - 1);
        // The last page is filled up with boxes of the one before: with 7 boxes, page 2 begins at
        // box 4 instead of 6.
        _svf.WidthMoveToIndex2(Math.Min(_boxCurIndex * BoxShowNum, Spectators.boxInfo.Count - BoxShowNum), MoveTime);
    }

    void RefreshBox()
    {
        (_svf.Template, _svf.ItemsParams) = (_rewardItem.Node, Spectators.boxInfo.Values.ToList());
        _svf.RefreshItems();
        // Null when no box needs more watching, even if some are still to be opened.
        _textDetail2.Content = Spectators.GetNextNormalBoxInfo() is { } next
            ? Localization.GetText("Spectator_Reward_Tips_2", UISpectatorRewardItem.TimeTo(next), UISpectatorRewardItem.ContentOf(next))
            : Localization.GetText("Spectator_Reward_Tips_4");
        TurnTo(_boxCurIndex); // a new day may bring other boxes
    }
}
