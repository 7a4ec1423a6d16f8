namespace Mirevo.Client.Economy;

/// <summary>Whom the player can recruit and whom he has, with the ways to the tasks of both sides.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallFriendsRecruit")]
public class UIHallFriendsRecruit : EventPage<CFriendsRecruit>
{
    public Node ImgRecruitTaskRedPoint, ImgByRecruitTaskRedPoint, BtnInputRecruitersID, Newcomer, UICommonEmpty, Content;
    public TabButtonChildItem BtnToggleCanRecruiters, BtnToggleAlreadyRecruiters;
    public UIFiendsRecruitPlayerItem PnlPlayerItem;

    readonly List<UIFiendsRecruitPlayerItem> _cards = [];
    bool _isCanView = true;

    /// <summary>Shows those who can still be recruited, or those who were.</summary>
    public void Turn(bool isCan)
    {
        _isCanView = isCan;
        Redraw();
    }

    public void ShowTasks(bool isRecruit) => UIPopupFiendsRecruitTask.ShowUI(Activity, isRecruit);

    public void EnterRecruiter() => UIPopupFiendsRecruit.ShowUI(Activity, isSucceed: false);

    protected override void Begin(CFriendsRecruit activity) => _isCanView = true;

    protected override void Show(CFriendsRecruit activity)
    {
        var players = activity.GetRecruitPlayer(_isCanView);
        _cards.ShowFor(players, PnlPlayerItem, Content, static (card, player) => card.Show(player));
        UICommonEmpty.SetActive(players.Count == 0);
        BtnToggleCanRecruiters.Active = _isCanView;
        BtnToggleAlreadyRecruiters.Active = !_isCanView;
        var isForNewcomers = activity.GetTasksInfo(isRecruit: false).Count > 0;
        Newcomer.SetActive(isForNewcomers);
        BtnInputRecruitersID.SetActive(isForNewcomers && !activity.IsByRecruit);
        ImgRecruitTaskRedPoint.SetActive(activity.GetRecruitedRedPoint());
        ImgByRecruitTaskRedPoint.SetActive(activity.GetByRecruitedRedPoint());
    }

    protected override void HookDisable()
    {
        base.HookDisable();
        UIPopupFiendsRecruit.DestroyInstance();
        UIPopupFiendsRecruitTask.DestroyInstance();
    }
}
