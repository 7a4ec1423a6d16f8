/*
 * Shows one first-purchase package in full, with tabs to switch to another. Begin forgets the
 * choice, Show settles on a package and fills the page from it, and Choose sets another one and
 * draws again. A payment announces changed activities, which leads through EventPage back to Show
 * with new Offers. Between drawings, _chosen holds what to prefer, _package what Buy pays for, and
 * _special what Preview opens.
 */
namespace Mirevo.Client.Economy;

/// <summary>One package in large, and tabs for the others. Once it is bought, its supplement takes the page.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallFirstCharge")]
public class UIHallFirstCharge : EventPage<CFirstCharge>
{
    const string ChosenBack = "shouchong-anniudiban_02", OtherBack = "shouchong-anniudiban_01";

    public PackageTab Tab;
    public Node Tabs;

    public GoodsShow Special;
    public Text SpecialName, Headline, Price;

    /// <summary>What speaks for the package, line by line.</summary>
    public Text Hint;
    public GoodsStrip Content;

    /// <summary>Light behind the dearer ones.</summary>
    public Node KnightPackagePlus;

    readonly List<PackageTab> _tabs = [];
    /// <summary>
    /// The PrivatePara of the package to show. 0 matches none, so the first one is taken.
    /// </summary>
    int _chosen;
    ChargeData? _package;

    /// <summary>What stands on the stage, which is emptied while it is hidden.</summary>
    GoodsData? _special;

    public void Preview() => FunctionSkip.OpenUIByGoodsData(_special, Special.Node, eTipsPos.Above);

    public void Buy()
    {
        if (_package != null)
            PayManager.StartPayOnce(_package);
    }

    protected override void HookEnable()
    {
        base.HookEnable();
        When(PayManager.Instance.OnPaySuccess, ActivityManager.Instance.UpdateDataChgDlg);
    }

    protected override void HookDisable()
    {
        base.HookDisable();
        // Otherwise ShowGoods would find the same goods on return and skip filling the emptied
        // stage.
        _special = null;
    }

    protected override void Begin(CFirstCharge activity) => _chosen = 0;

    protected override void Show(CFirstCharge activity)
    {
        List<ChargeData> offers = [.. activity.Offers.OrderBy(static package => package.PrivatePara)];
        // Once Knight (1) is bought, only Supply (3) is offered: 1 isn't found, so the page falls
        // to 3. Before that, sorting puts Knight ahead of KnightPlus.
        _package = offers.Find(package => package.PrivatePara == _chosen) ?? offers.FirstOrDefault();
        if (_package == null)
            return;
        // Takes over what was really found, so the next drawing stays with it.
        _chosen = _package.PrivatePara;
        Tabs.SetActive(offers.Count > 1);
        _tabs.ShowFor(offers, Tab, Tabs, (tab, package) => tab.Show(Localization.GetCfgText(package.Desc),
            package == _package ? ChosenBack : OtherBack, package == _package, () => Choose(package)));
        ShowWords(_package);
        Price.Content = ShopMgr.Instance.GetChannelInfoByChargeData(_package, isToUnit: true);
        // Supply gets the light, too.
        KnightPackagePlus.SetActive(_chosen != CFirstCharge.Knight);
        ShowGoods(PackageGoods.Of(_package));
    }

    void Choose(ChargeData package)
    {
        _chosen = package.PrivatePara;
        Redraw();
    }

    /// <summary>Chinese has room for more lines. What supplements a package only has its name.</summary>
    void ShowWords(ChargeData package)
    {
        // KnightPlus leads to Activity_KnightPackagePlusNoneCN1, Knight to
        // Activity_KnightPackageNoneCN1. Supply has "" here as well, but isKnight keeps it from
        // using these keys.
        var plus = package.PrivatePara == CFirstCharge.KnightPlus ? "Plus" : "";
        var isKnight = package.PrivatePara != CFirstCharge.Supply;
        Headline.Content = isKnight
            ? Localization.GetText($"Activity_KnightPackage{plus}NoneCN1") : Localization.GetCfgText(package.Desc);
        Headline.FontStyle = plus == "" ? FontStyle.Bold : FontStyle.BoldItalic;
        Hint.Content = !isKnight ? ""
            : Localization.IsCurrentLanguageTypeIsChines
                ? Lines("Activity_KnightPackage1", $"Activity_KnightPackage{plus}2", $"Activity_KnightPackage{plus}3")
                : Lines($"Activity_KnightPackage{plus}NoneCN2");
    }

    void ShowGoods(PackageGoods goods)
    {
        Content.Show(goods.Others);
        // Any news about activities causes a redraw, so goods already on the stage are left alone
        // instead of being shown afresh.
        if (goods.Best == null || goods.Best.ID == _special?.ID)
            return;
        _special = goods.Best;
        SpecialName.Content = _special.Name;
        Special.Show(_special);
    }

    static string Lines(params string[] keys) => string.Join('\n', keys.Select(static key => Localization.GetText(key)));
}
