namespace Mirevo.Client.Economy;

/// <summary>An activity that consists of tasks, a row for each.</summary>
public abstract class TaskActivity : CActivity
{
    readonly List<TaskInfo> _tasks = [];

    /// <summary>In the order of their rows.</summary>
    public IReadOnlyList<TaskInfo> Tasks => _tasks;

    public override bool InitConfig()
    {
        _tasks.Clear();
        _tasks.AddRange(datas.Where(row => row.GroupId == GroupId && IsTask(row))
            .Select(row => new TaskInfo(row) { OnGetTaskAward = ReqGetTaskAward, Go = WayTo(row) }));
        return _tasks.Count > 0;
    }

    /// <summary>Whether a row is meant for the player.</summary>
    protected virtual bool IsTask(ActivityData row) => true;

    /// <summary>Where a task can be done.</summary>
    protected virtual Action? WayTo(ActivityData row) => null;

    public override bool OpenUI() => ShowATTime;

    public override bool CheckRedPoint() => IsUnseen || _tasks.Exists(IsWaiting);

    public override void UpdateActivityProgress(CSNtfActivityProgress ntf)
    {
        if (ntf.GroupId == GroupId)
            GetTask(ntf.Id)?.Take(ntf.Progress);
    }

    public override void UpdateActivityTaskUnlock(CSNtfActivityTaskUnlock ntf)
    {
        if (ntf.GroupId == GroupId && GetTask(ntf.Id) is { } task)
            task.IsLock = !ntf.Unlock;
    }

    public TaskInfo? GetTask(uint id) => _tasks.Find(task => task.Id == id);

    public virtual void ReqGetTaskAward(uint groupId, uint taskId) => Collect(taskId, () => GetTask(taskId)?.IsGot = true);

    protected override void Take(CSDTActivityGroup own)
    {
        foreach (var (id, detail) in own.Activities)
            GetTask(id)?.Take(detail);
    }

    /// <summary>Whether an award can be collected.</summary>
    protected static bool IsWaiting(TaskInfo task) => task is { IsLock: false, CanGot: true };
}
