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

    /// <summary>Begins the names of a picture and of its texts; empty for the usual ones.</summary>
    public string Look => Ref?.ShowParam ?? "";

    /// <summary>How to get the gift: in the event's own words, or by the price of the donuts that bring it.</summary>
    public string Hint
    {
        get
        {
            if (Look != "" && Localization.GetTextSimple($"{Look}_tips") is { Length: > 0 } own)
                return own;
            ShopMgr.Instance.GetChargeDatas(out var rows, isForStore: true);
            var least = CfgDataMgr.Instance.CommonCfgInfo?.FirstChargeActivateDonutsNum ?? 0;
            return (rows.LastOrDefault(row => row.Diamond <= least) ?? rows.FirstOrDefault()) is { } row
                ? Localization.GetText("HallMall_36", ShopMgr.Instance.GetChannelInfoByChargeData(row, isToUnit: true))
                : "";
        }
    }

    public override bool InitCustom() => PayManager.PayOpened && OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ActivityNewFirstCharge);

    public override bool OpenUI() => !isGetAward && IsOpen;

    public override bool CheckRedPoint() => IsUnseen || CanGetAward;

    protected override void Take(CSDTActivityGroup own)
    {
        base.Take(own);
        state = State.Open;
    }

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
