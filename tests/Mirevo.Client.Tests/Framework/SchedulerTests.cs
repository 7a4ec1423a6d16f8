namespace Mirevo.Client.Tests.Framework;

[Collection(nameof(Game))]
public class SchedulerTests : IDisposable
{
    readonly Game _game = new();
    readonly List<string> _calls = [];

    public SchedulerTests() => Scheduler.DestroyInstance();

    static Scheduler Tasks => Scheduler.Instance;

    public void Dispose()
    {
        Scheduler.DestroyInstance();
        LogHandler.DestroyInstance();
        _game.Dispose();
    }

    [Fact]
    public void RunsTasksAtTheirTimesNewestFirst()
    {
        Tasks.AddSingleTask(() => _calls.Add("once"), 0);
        Tasks.AddLoopTask(() => _calls.Add("thrice"), 3, 1, 0);
        Seconds(0, "thrice", "once");
        Seconds(.2f);
        Seconds(1, "thrice"); // at 1.2, counted from the planned time
        Seconds(.8f, "thrice");
        Seconds(5);
    }

    /// <summary>Others read and change it as a short number.</summary>
    [Fact]
    public void ATaskTellsWhenItIsDueAndCanBePutOff()
    {
        var task = Scheduler.TaskNode.Create(() => { }, 1, 0, 2);
        float due = task.NextTime;
        Assert.Equal((float)(Time.Now + 2), due);
        task.NextTime = due + 1;
        Assert.Equal(due + 1, task.NextTime);
    }

    [Fact]
    public void StandsWhileTheGameIsPaused()
    {
        Tasks.AddSingleTask(() => _calls.Add("due"), .1f);
        Time.Scale = 0;
        Seconds(1);
        Time.Scale = 1;
        Seconds(.2f, "due");
    }

    [Fact]
    public void TasksMayAddAndRemoveTasksWhileTheyRun()
    {
        Action victim = () => _calls.Add("victim");
        Action self = null!;
        self = () =>
        {
            _calls.Add("self");
            Tasks.RemoveTask(self);
            Tasks.RemoveTask(victim);
            Tasks.AddSingleTask(() => _calls.Add("new"), 0);
        };
        Tasks.AddLoopTask(victim, -1, 0, 0);
        Tasks.AddLoopTask(self, -1, 0, 0);
        Seconds(0, "self");
        Seconds(0, "new");
        Seconds(0);
    }

    [Fact]
    public void FailingTaskIsReportedByNameAndStopsNothing()
    {
        var reports = new List<string>();
        LogHandler.Instance.HandleExceptionCallback = (text, trace) => reports.Add(text);
        Tasks.AddSingleTask(() => _calls.Add("next"), 0);
        Tasks.AddSingleTask(Fail, 0);
        Seconds(0, "next");
        Seconds(0);
        Assert.Equal("Scheduled task (SchedulerTests.Fail): broken", Assert.Single(reports));
    }

    [Fact]
    public void RemovesOneTaskPerCall()
    {
        Action task = () => _calls.Add("task");
        Tasks.AddLoopTask(task, -1, 0, 0);
        Tasks.AddLoopTask(task, -1, 0, 0);
        Tasks.RemoveTask(task);
        Seconds(0, "task");
    }

    static void Fail() => throw new InvalidOperationException("broken");

    void Seconds(float seconds, params string[] expected)
    {
        for (; seconds > .2f; seconds -= .2f)
            _game.Run(1, .2f); // a frame counts for a quarter of a second at most
        _game.Run(1, seconds);
        Assert.Equal(expected, _calls);
        _calls.Clear();
    }
}
