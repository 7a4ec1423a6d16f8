namespace Mirevo.Client.Economy;

/// <summary>A package that only this event sells. It leaves the window as soon as it is paid.</summary>
public abstract class GiftPackagePage : EventPage<GiftPackage>
{
    public PackageCard Card;

    public override Action? ShowRuleClick => () => UIPopupRules.ShowLocalized(Localization.GetText($"{Rules}_Title"), Rules);

    /// <summary>What the texts of its rules begin with.</summary>
    protected abstract string Rules { get; }

    protected override void HookEnable()
    {
        base.HookEnable();
        When(PayManager.Instance.OnPaySuccess, ActivityManager.Instance.UpdateDataChgDlg);
    }

    protected override void Show(GiftPackage activity)
    {
        Card.Node.SetActive(activity.ChargeData != null);
        if (activity.ChargeData is { } package)
            Card.Show(package, activity.Name);
    }
}

[ResourceConfig("UI/Templates/Hall/Activity/UIHallPelnoCyberWeek")]
public class UIHallPelnoCyberWeek : GiftPackagePage
{
    protected override string Rules => "Activity_Pelno_CyberWeek_Info";
}

[ResourceConfig("UI/Templates/Hall/Activity/UIHallPelnoYearEnd")]
public class UIHallPelnoYearEnd : GiftPackagePage
{
    protected override string Rules => "Activity_Pelno_Info";
}
