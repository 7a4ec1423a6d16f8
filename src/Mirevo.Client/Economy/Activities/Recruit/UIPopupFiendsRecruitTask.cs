/*
 * Lists the tasks of one side of the recruitment and redraws whenever the activities announce a
 * change. ShowUI keeps the group and the side, and Show reads the tasks by them.
 */
namespace Mirevo.Client.Economy;

/// <summary>The tasks of who recruits, or of who was recruited.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupFiendsRecruitTask")]
[Until(Stay.Page)]
public class UIPopupFiendsRecruitTask : UIClosableMenu<UIPopupFiendsRecruitTask>
{
    public Text TxtTitle;
    public ScrollViewFiller PnlScrollView;
    public TaskRow FiendsRecruitTaskItem;

    /// <summary>
    /// The id is kept rather than the activity, so each redraw looks up the current object.
    /// </summary>
    uint _group;
    bool _isRecruit;

    public static void ShowUI(CFriendsRecruit? act, bool isRecruit)
    {
        if (act == null)
            return;
        ShowPopup();
        (Instance._group, Instance._isRecruit) = (act.GroupId, isRecruit);
        Instance.Show();
    }

    protected override void OnVisable() => Follow(ActivityManager.Instance.DataChgDlg, Show);

    void Show()
    {
        if (ActivityManager.Instance.GetCActivityByGroupId(ActivityType.FriendsRecruit, _group) is not CFriendsRecruit activity)
            return;
        TxtTitle.Content = Localization.GetText(_isRecruit ? "Activity_Recruit_des_13" : "Activity_Recruit_des_11");
        var tasks = activity.GetTasksInfo(_isRecruit);
        var opens = _isRecruit || activity.IsByRecruit ? "" : Localization.GetText("Event_NameRecruiter");
        // Set at every redraw, even to an empty text, so the request to name a recruiter
        // disappears once he is bound.
        tasks.ForEach(task => task.Opens = opens);
        PnlScrollView.Template = FiendsRecruitTaskItem.Node;
        PnlScrollView.ItemsParams = tasks;
        PnlScrollView.RefreshItems();
    }
}
