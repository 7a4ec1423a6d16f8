namespace Mirevo.Client.Economy;

/// <summary>A picture to share, with an award for it.</summary>
public abstract class SharedPicture : TaskActivity
{
    bool _isCollecting;

    /// <summary>What the window for sharing calls it.</summary>
    public abstract eShareCommonType ShareType { get; }

    public abstract uint ShareTab { get; }

    /// <summary>Also the name of the picture, which has another one for sharing beside it.</summary>
    public string Picture => Ref?.ShowParam ?? "";

    public TaskInfo? ShareTask => Tasks.LastOrDefault(static task => task.BaseData.Cond?.Type == CONDTYPE.DailyShare);

    protected override Reminder Reminds => Reminder.Daily;
    protected override int TimeParts => int.MaxValue;
    protected override string Phases => "Activity_CollectItems";

    public override bool InitCustom() =>
        (OrskParam.IsParloOrCRChannel || !OrskParam.IsOrskChannel) && OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_PhotoShare);

    /// <summary>Does nothing while the server is being asked already.</summary>
    public override void ReqGetTaskAward(uint groupId, uint taskId)
    {
        if (_isCollecting)
            return;
        _isCollecting = true;
        Collect(taskId, () => GetTask(taskId)?.IsGot = true, () => _isCollecting = false);
    }

    /// <summary>The picture is out. The server answers with the progress.</summary>
    public void ReqPhotoShare()
    {
        if (ShareTask is { IsFinish: false } task)
            Hall.Ask(new CSReqActivityPicShare { GroupId = GroupId, ActivityId = task.Id }, quiet: true);
    }
}

public class CPhotoShare : SharedPicture
{
    public override int ATType => ActivityType.PhotoShare;
    public override uint AttachType => AttachTab.UIHallPhotoShare;
    public override eShareCommonType ShareType => eShareCommonType.PhotoShare;
    public override uint ShareTab => AttachTab.UISharePhotoShare;
}

public class CPhotoShareNews : SharedPicture
{
    public override int ATType => ActivityType.PhotoShareNews;
    public override uint AttachType => AttachTab.UIHallPhotoShareNews;
    public override eShareCommonType ShareType => eShareCommonType.PhotoShareNews;
    public override uint ShareTab => AttachTab.UISharePhotoShareNews;
}
