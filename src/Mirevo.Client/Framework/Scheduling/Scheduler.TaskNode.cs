namespace Mirevo.Client.Framework;

public partial class Scheduler
{
    public enum ScheduleItemState
    {
        /// <summary>The task is in the pool.</summary>
        Invalid = 0,
        Active = 1,
        /// <summary>The task will be removed.</summary>
        Removed = 2,
    }

    /// <summary>All times are seconds of the game.</summary>
    public class TaskNode : LinkNode<TaskNode>
    {
        public ScheduleItemState State;
        public Action? Action;
        public float Interval;

        /// <summary>Remaining runs. 0 or less repeats forever.</summary>
        public int LoopCount;

        /// <summary>When it runs next. In months the clock outgrows a shorter number.</summary>
        internal double Due;

        public float NextTime { get => (float)Due; set => Due = value; }

        public static TaskNode Create(Action action, int loopCount, float interval, float delay)
        {
            var node = ObjectPool<TaskNode>.DefaultAlloc();
            node.State = ScheduleItemState.Active;
            node.Action = action;
            node.Due = Time.Now + delay;
            node.Interval = interval;
            node.LoopCount = loopCount;
            return node;
        }

        public void Recycle()
        {
            State = ScheduleItemState.Invalid;
            Action = null;
            ObjectPool<TaskNode>.DefaultRecycle(this);
        }
    }
}
