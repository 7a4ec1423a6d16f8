namespace Mirevo.Client.Economy;

/// <summary>All players together work for one gift. Everybody has tasks of their own beside it.</summary>
public class CAllFight : TaskActivity
{
    const string AskKey = "ReqAllFightInfo";
    const float AskInterval = 1000;

    public override int ATType => ActivityType.AllFight;
    public override uint AttachType => AttachTab.UIHallAllFight;

    /// <summary>The gift for all.</summary>
    public TaskInfo? AllServerTask => Tasks.LastOrDefault(IsForAll);

    public IEnumerable<TaskInfo> OwnTasks => Tasks.Where(static task => !IsForAll(task));

    /// <summary>Whoever wants the gift for all must have finished a task.</summary>
    public bool HasHelped => OwnTasks.Any(static task => task.IsFinish);

    public override bool InitCustom() => OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ActivtyWeMatch);

    public override bool CheckRedPoint() => OwnTasks.Any(IsWaiting) || AllServerTask is { } all && IsWaiting(all) && HasHelped;

    /// <summary>How many matches there were.</summary>
    public void ReqAllFightInfo()
    {
        if (!Util.OperateCD.IsOperate(AskKey, AskInterval))
            return;
        Hall.Ask(new CSReqAllFightInfo(), static (CSRspAllFightInfo news) =>
        {
            var known = SelfPlayerInfo.WeMatchInfo;
            (known.GlobalServerRound, known.PersonalRound, known.OverPercent) = (news.GlobalFightNum, news.FightNum, news.Percent);
            ActivityManager.Instance.UpdateDataChgDlg();
        }, quiet: true);
    }

    protected override Action? WayTo(ActivityData row) => static () => FunctionSkip.OpenUI("UIHallMain", null);

    static bool IsForAll(TaskInfo task) => task.BaseData.Cond?.Type == CONDTYPE.AllFightTotal;
}
