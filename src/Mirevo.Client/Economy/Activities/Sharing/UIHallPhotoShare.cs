/*
 * Takes the player from sharing a picture to its award. OnClickShareBtn opens the window for
 * sharing, and Report hears of finished shares and lets the activity tell the server. When Show
 * then finds that the task can be collected, it asks for the award.
 */
namespace Mirevo.Client.Economy;

/// <summary>Shows the picture. Once it is shared, the award comes by itself.</summary>
public abstract class PhotoSharePage : EventPage<SharedPicture>
{
    internal const string Folder = "CDNRes/Share/PhotoShare/";

    public PosterImage Picture;
    public Text TitleTxt;
    public Node Tips, Got;
    public GoodsStrip Content;

    public void OnClickShareBtn()
    {
        if (Activity is { } activity)
            UIShareCommon.OpenUI(activity.ShareTab, activity.Picture);
    }

    protected override void HookEnable()
    {
        base.HookEnable();
        When(ShareMgr.Instance.Shared, Report);
    }

    protected override void Show(SharedPicture activity)
    {
        Picture.Show(activity.Picture, Folder);
        // Without a task for sharing, the picture is still shown and the rest stays untouched.
        if (activity.ShareTask is not { } task)
            return;
        TitleTxt.Content = task.BaseData.Title == "" ? Localization.GetText("eventmission_name_137001") : task.Title;
        Content.Show(task.BaseData.Awards);
        Content.SetGray(task.IsGot);
        Tips.SetActive(!task.IsFinish);
        Got.SetActive(task.IsGot);
        // Show may run again before the answer is there; ReqGetTaskAward ignores repeated calls
        // meanwhile.
        if (task.CanGot)
            activity.ReqGetTaskAward(activity.GroupId, task.Id);
    }

    void Report(eShareCommonType shared)
    {
        // Shares of other kinds raise the same event, so only the activity's own type counts.
        if (Activity is { } activity && activity.ShareType == shared)
            activity.ReqPhotoShare();
    }
}

[ResourceConfig("UI/Templates/Hall/Activity/UIHallPhotoShare")]
public class UIHallPhotoShare : PhotoSharePage;

[ResourceConfig("UI/Templates/Hall/Activity/UIHallPhotoShareNews")]
public class UIHallPhotoShareNews : PhotoSharePage;
