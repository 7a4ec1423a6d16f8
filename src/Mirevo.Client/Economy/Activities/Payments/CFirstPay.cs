namespace Mirevo.Client.Economy;

/// <summary>A gift for the first real money that the player pays.</summary>
public class CFirstPay : TaskActivity
{
    public override int ATType => ActivityType.FirstPay;
    public override uint AttachType => Ref is { UIStylePhone: not 0 and var page } ? page : AttachTab.UIHallFirstPay;
    public override bool CanShowForReview => true;

    protected override Reminder Reminds => Reminder.Once;

    public TaskInfo? FirstData => Tasks.Count > 0 ? Tasks[0] : null;

    public bool isGetAward => FirstData is { IsGot: true };

    public bool CanGetAward => FirstData is { IsGot: false, Accumulate: > 0 };

    public override bool InitCustom() => PayManager.PayOpened && OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ActivityNewFirstCharge);

    public override bool OpenUI() => !isGetAward && base.OpenUI();

    /// <summary>Whoever hasn't paid yet is led to where that can be done.</summary>
    public void ReqGetTaskAward()
    {
        if (!CanGetAward)
            UIHallCharge.OpenUI();
        else if (FirstData is { } task && !UIScreenLock.HasInstance)
            Collect(task.Id, () =>
            {
                task.IsGot = true;
                PlatformBridge.Instance.FirebaseLogEvent(FirebaseEventNames.FirstPurchaseGift, "1");
            });
    }
}
