using System.Collections;

namespace Mirevo.Client.Framework;

/// <summary>
/// Runs callbacks once or repeatedly in the frame loop, based on game time. Also runs routines for code that has no
/// component.
/// </summary>
[AutoCreateSingleton]
public partial class Scheduler : Singleton<Scheduler>
{
    TaskNode? _taskList;

    /// <summary>Tasks are being run, so removed ones are only marked.</summary>
    bool _lock;
    bool _hasRemoved;

    public override void Initialize()
    {
        Log.Warning("Scheduler Initialize");
        When(GlobalUpdator.Instance.UpdateCallback, OnUpdate);
    }

    public override void Uninitialize() => Log.Warning("Scheduler Uninitialize");

    /// <param name="delay">Seconds.</param>
    public void AddSingleTask(Action action, float delay) => AddLoopTask(action, 1, 0, delay);

    /// <param name="loopCount">0 or less repeats forever.</param>
    /// <param name="interval">Seconds between two runs; 0 for every frame.</param>
    /// <param name="delay">Seconds before the first run.</param>
    public void AddLoopTask(Action action, int loopCount, float interval, float delay) =>
        TaskNode.Create(action, loopCount, interval, delay).AddToList(ref _taskList);

    /// <summary>Removes the newest task with this callback.</summary>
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
            if (node.State == ScheduleItemState.Active && node.Due <= now)
                Run(node);
        _lock = false;
        if (_hasRemoved)
            Sweep();
    }

    /// <summary>Null if the updater's node is inactive.</summary>
    public Routine? StartRoutine(IEnumerator routine) => GlobalUpdator.Instance.StartRoutine(routine);

    public void StopRoutine(Routine? routine)
    {
        if (GlobalUpdator.HasInstance)
            GlobalUpdator.Instance.StopRoutine(routine);
    }

    /// <summary>Starts a routine and stops the previous one in the same field.</summary>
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
        // Based on the planned time, so that late runs don't add up.
        node.Due += node.Interval;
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
