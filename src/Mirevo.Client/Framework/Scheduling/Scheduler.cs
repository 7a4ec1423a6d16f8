using System.Collections;

namespace Mirevo.Client.Framework;

/// <summary>
/// Runs callbacks inside the frame loop, once or repeatedly, by time of the game. Also carries routines for code that has no
/// component of its own.
/// </summary>
[AutoCreateSingleton]
public partial class Scheduler : Singleton<Scheduler>
{
    TaskNode? _taskList;

    /// <summary>A walk is in progress: removed tasks are only marked.</summary>
    bool _lock;
    bool _hasRemoved;

    public override void Initialize()
    {
        Log.Warning("Scheduler Initialize");
        GlobalUpdator.Instance.UpdateCallback += OnUpdate;
    }

    public override void Uninitialize()
    {
        if (GlobalUpdator.HasInstance)
            GlobalUpdator.Instance.UpdateCallback -= OnUpdate;
        Log.Warning("Scheduler Uninitialize");
    }

    /// <param name="delay">Seconds.</param>
    public void AddSingleTask(Action action, float delay) => AddLoopTask(action, 1, 0, delay);

    /// <param name="loopCount">0 or less repeats without end.</param>
    /// <param name="interval">Seconds between two runs; 0 runs in every frame.</param>
    /// <param name="delay">Seconds before the first run.</param>
    public void AddLoopTask(Action action, int loopCount, float interval, float delay) =>
        TaskNode.Create(action, loopCount, interval, delay).AddToList(ref _taskList);

    /// <summary>Removes the newest task with this callback, if there is one.</summary>
    public void RemoveTask(Action action)
    {
        for (var node = _taskList; node != null; node = node.Next)
        {
            if (node.State != ScheduleItemState.Active || node.Action != action)
                continue;
            node.State = ScheduleItemState.Removed;
            if (_lock)
                _hasRemoved = true;
            else
                Unlink(node);
            return;
        }
    }

    public void OnUpdate()
    {
        var now = Time.Now;
        _lock = true;
        for (var node = _taskList; node != null; node = node.Next)
            if (node.State == ScheduleItemState.Active && node.NextTime <= now)
                Run(node);
        _lock = false;
        if (_hasRemoved)
            Sweep();
    }

    /// <summary>Null when the updater's node sleeps.</summary>
    public Routine? StartRoutine(IEnumerator routine) => GlobalUpdator.Instance.StartRoutine(routine);

    public void StopRoutine(Routine? routine)
    {
        if (GlobalUpdator.HasInstance)
            GlobalUpdator.Instance.StopRoutine(routine);
    }

    /// <summary>Stops the routine that the slot holds, and puts the new one there.</summary>
    public void StartRoutine(IEnumerator routine, ref Routine? slot)
    {
        StopRoutine(slot);
        slot = StartRoutine(routine);
    }

    public void StopRoutine(ref Routine? slot)
    {
        StopRoutine(slot);
        slot = null;
    }

    void Run(TaskNode node)
    {
        // Counted from the planned time: a late task does not drift.
        node.NextTime += node.Interval;
        if (node.LoopCount > 0 && --node.LoopCount == 0)
        {
            node.State = ScheduleItemState.Removed;
            _hasRemoved = true;
        }
        var action = node.Action;
        try
        {
            action!();
        }
        catch (Exception exception)
        {
            var name = action == null ? "no callback" : $"{action.Method.DeclaringType?.Name}.{action.Method.Name}";
            LogHandler.Instance.AddException($"Scheduled task ({name}): {exception.Message}", exception.StackTrace ?? "");
        }
    }

    void Sweep()
    {
        _hasRemoved = false;
        for (var node = _taskList; node != null;)
        {
            var next = node.Next;
            if (node.State == ScheduleItemState.Removed)
                Unlink(node);
            node = next;
        }
    }

    void Unlink(TaskNode node)
    {
        node.RemoveFromList(ref _taskList);
        node.Recycle();
    }
}
