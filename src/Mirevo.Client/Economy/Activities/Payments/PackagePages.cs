/*
 * Shows packages as cards, for the first purchase and for events with a single package. Each
 * page's Show picks the packages and their texts and hands them to ShowPackages, which fills a
 * card for each. After a payment the activities are announced as changed, which makes EventPage
 * draw the page again, so the choice of packages is made anew.
 */
namespace Mirevo.Client.Economy;

/// <summary>Packages side by side. A payment can change what is sold.</summary>
public abstract class PackagePage<TActivity> : EventPage<TActivity> where TActivity : CActivity
{
    public PackageCard Card;
    public Node Cards;

    readonly List<PackageCard> _cards = [];

    protected override void HookEnable()
    {
        base.HookEnable();
        // ActivityHub follows the same news, so its tabs are updated along with this page.
        When(PayManager.Instance.OnPaySuccess, ActivityManager.Instance.UpdateDataChgDlg);
    }

    /// <summary>
    /// Without a hint function, each card gets an empty hint.
    /// </summary>
    protected void ShowPackages(IEnumerable<ChargeData> packages, Func<ChargeData, string> title, Func<ChargeData, string>? hint = null) =>
        _cards.ShowFor([.. packages], Card, Cards,
            (card, package) => card.Show(package, title(package), isSold: false, hint?.Invoke(package) ?? ""));
}

[ResourceConfig("UI/Templates/Hall/Activity/UIHallFirstCharge")]
public class UIHallFirstCharge : PackagePage<CFirstCharge>
{
    protected override void Show(CFirstCharge activity) =>
        ShowPackages(activity.Offers, static package => Localization.GetCfgText(package.Desc), HintOf);

    /// <summary>Chinese has room for more. What supplements a package says nothing.</summary>
    static string HintOf(ChargeData package) => package.PrivatePara switch
    {
        CFirstCharge.Knight when Localization.IsCurrentLanguageTypeIsChines =>
            Lines("Activity_KnightPackage1", "Activity_KnightPackage2", "Activity_KnightPackage3"),
        CFirstCharge.Knight => Lines("Activity_KnightPackageNoneCN2"),
        CFirstCharge.KnightPlus when Localization.IsCurrentLanguageTypeIsChines =>
            Lines("Activity_KnightPackage1", "Activity_KnightPackagePlus2", "Activity_KnightPackagePlus3"),
        CFirstCharge.KnightPlus => Lines("Activity_KnightPackagePlusNoneCN2"),
        _ => "",
    };

    /// <summary>
    /// Keeps the order of the keys, one text after the other.
    /// </summary>
    static string Lines(params string[] keys) => string.Join('\n', keys.Select(static key => Localization.GetText(key)));
}

public abstract class GiftPackagePage : PackagePage<GiftPackage>
{
    /// <summary>What the texts of its rules begin with.</summary>
    protected abstract string Rules { get; }

    /// <summary>
    /// ActivityHub shows its rules button only for a page where this isn't null.
    /// </summary>
    public override Action? ShowRuleClick => () => UIPopupRules.ShowLocalized(Localization.GetText($"{Rules}_Title"), Rules);

    /// <summary>
    /// Without a package the list is empty, so no card is asked for.
    /// </summary>
    protected override void Show(GiftPackage activity) =>
        ShowPackages(activity.ChargeData is { } package ? [package] : [], _ => activity.Name);
}

[ResourceConfig("UI/Templates/Hall/Activity/UIHallPelnoCyberWeek")]
public class UIHallPelnoCyberWeek : GiftPackagePage
{
    /// <summary>
    /// The title's key becomes Activity_Pelno_CyberWeek_Info_Title.
    /// </summary>
    protected override string Rules => "Activity_Pelno_CyberWeek_Info";
}

[ResourceConfig("UI/Templates/Hall/Activity/UIHallPelnoYearEnd")]
public class UIHallPelnoYearEnd : GiftPackagePage
{
    protected override string Rules => "Activity_Pelno_Info";
}
