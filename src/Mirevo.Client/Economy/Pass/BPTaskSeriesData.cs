namespace Mirevo.Client.Economy;

/// <summary>Tasks of the pass that follow each other. Only one of them is shown.</summary>
public class BPTaskSeriesData
{
    readonly List<BPTaskData> _items = [];

    public int AllStage => _items.Count;

    /// <summary>The first whose award wasn't collected; the last one if all were. Null without a first stage.</summary>
    public BPTaskData? CurShowTask => _items.Find(task => task is { Stage: > 0, IsGot: false }) ?? _items.FindLast(task => task.Stage > 0);

    /// <summary>Rows of one group are the same task.</summary>
    public BPTaskData AddTaskData(PassportTaskData data)
    {
        if (_items.Find(task => task.BaseData.CondGroup == data.CondGroup) is { } known)
            return known;
        var task = new BPTaskData(data, this);
        _items.Add(task);
        return task;
    }

    /// <summary>Each stage names the one before it.</summary>
    public void SortTask()
    {
        var stage = 0;
        for (var next = _items.Find(task => task.BaseData.PreCondGroup == 0); next is { Stage: 0 };)
        {
            next.Stage = ++stage;
            var group = next.BaseData.CondGroup;
            next = group == 0 ? null : _items.Find(task => task.BaseData.PreCondGroup == group);
        }
        _items.Sort(static (a, b) => a.Stage.CompareTo(b.Stage));
    }
}
