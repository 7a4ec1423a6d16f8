namespace Mirevo.Client.Economy;

/// <summary>Gives something at each of several sums.</summary>
public abstract class SpendingActivity : TaskActivity
{
    /// <summary>Currencies that can be spent, as goods.</summary>
    internal const int Candy = 1000, Donuts = 1001, Gingerbread = 1100;

    protected override Reminder Reminds => Reminder.Daily;
    protected override int TimeParts => int.MaxValue;

    /// <summary>First what can be collected, last what was.</summary>
    public List<TaskInfo> Steps => [.. Tasks.OrderBy(static task => task.SortVal).ThenBy(static task => task.Id)];
}

/// <summary>Counts the money that the player pays.</summary>
public class CAccumulativePay : SpendingActivity
{
    public override int ATType => ActivityType.AccumulativePay;
    public override uint AttachType => AttachTab.UIHallAccumulativePay;

    public override bool InitCustom() => PayManager.PayOpened && OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ActivityAccumlatePay);

    protected override Action? WayTo(ActivityData row) => static () => UIHallCharge.OpenUI();
}

/// <summary>Counts what the player spends in the game.</summary>
public class CAccumulativeCost : SpendingActivity
{
    public override int ATType => ActivityType.AccumulativeCost;
    public override uint AttachType => AttachTab.UIHallAccumulativeCost;

    public override bool InitCustom() => OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ActivityAccumlateCost);

    protected override Action? WayTo(ActivityData row) => static () => UIHallMall.OpenUI();

    /// <summary>How much of a currency was spent, also beyond the last sum. A task names it after the sum.</summary>
    public int GetTaskAccumulateByID(int currency) =>
        Tasks.Where(task => task.BaseData.Cond?.Para is [_, var counted, ..] && counted == currency)
            .Select(static task => task.Accumulate).DefaultIfEmpty().Max();
}
