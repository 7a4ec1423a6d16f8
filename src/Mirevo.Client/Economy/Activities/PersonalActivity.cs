namespace Mirevo.Client.Economy;

/// <summary>An activity that begins for each player on another day, and lasts for the days that its row names.</summary>
public abstract class PersonalActivity : CActivity
{
    /// <summary>In seconds; 0 if the player doesn't take part.</summary>
    public long BeginTime { get; private protected set; }

    private protected override Period Running =>
        BeginTime > 0 ? new(BeginTime, ServerDays.Next(BeginTime + 1, (Ref?.Duration ?? 0) - 1L) - 1) : Period.Never;

    public override bool OpenUI() => IsUnderWay;

    protected override void Take(CSDTActivityGroup own) => BeginTime = own.BeginTime;
}
