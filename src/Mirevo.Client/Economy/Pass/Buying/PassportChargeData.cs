namespace Mirevo.Client.Economy;

/// <summary>An offer to buy a part of the pass for real money.</summary>
public class PassportChargeData
{
    const int TimeParts = 2;

    public CSDTBuyPassportActivity passportActivity;

    /// <summary>Null if this channel doesn't sell it.</summary>
    public ChargeData? ChargeData;

    /// <summary>It doesn't end.</summary>
    public bool IsNever;

    public TimeSpan Left => TimeSpan.FromSeconds(Math.Max(0, passportActivity.EndTime - Util.GetSvrUtcTime()));

    /// <summary>In words.</summary>
    public string TimeLeft => Util.TimeToString((uint)Left.TotalSeconds, TimeParts, bSimple: true);

    /// <returns>Null without an activity.</returns>
    public static PassportChargeData? Creat(CSDTBuyPassportActivity? activity)
    {
        if (activity == null)
            return null;
        ShopMgr.Instance.GetPassportChargeDatas(out var rows, (int)activity.GroupId);
        return new PassportChargeData
        {
            passportActivity = activity, IsNever = activity.EndTime == 0,
            ChargeData = rows.Find(row => (int)row.Type == (int)activity.Type), // the numbers of both kinds agree
        };
    }

    public static bool CheckPassportActivityIsVaild(CSDTBuyPassportActivity? activity, ACTIVITYTYPE type) =>
        activity?.Type == type
        && (activity.EndTime == 0 || Util.GetSvrUtcTime() is var now && activity.BeginTime < now && now < activity.EndTime);
}
