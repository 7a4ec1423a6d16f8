namespace Mirevo.Client.Economy;

/// <summary>A page that sells something.</summary>
public abstract class OfferPage<TActivity> : EventPage<TActivity> where TActivity : CActivity
{
    public Node Offers, goEmpty;

    readonly List<TimeLimitedShopView> _cells = [];

    protected override void HookEnable()
    {
        base.HookEnable();
        Follow(BagDataMgr.Instance.DataChangeDlg, Redraw);
    }

    /// <summary>An offer can also be paid for in its preview.</summary>
    protected override void AfterTemplateWake()
    {
        base.AfterTemplateWake();
        When(PayManager.Instance.OnPaySuccess, () =>
        {
            if (Activity is { } activity)
                Load(activity, isNew: true); // only the server knows how often it was paid
        });
    }

    /// <summary>Gets the offers, and fills the page with them.</summary>
    /// <param name="isNew">Asks the server even if they are known.</param>
    protected abstract void Load(TActivity activity, bool isNew);

    protected override void Show(TActivity activity) => Load(activity, isNew: false);

    protected void Fill(IEnumerable<MallGoods> offers)
    {
        if (IsDestroyed)
            return;
        List<MallGoods> shown = [.. offers.Where(static offer => offer.IsShow && (!offer.IsForMoney || PayManager.PayOpened))
            .OrderByDescending(static offer => offer.Sort)];
        while (_cells.Count < shown.Count && SceneObjectPoolMgr.Alloc<TimeLimitedShopView>(Offers) is { } made)
            _cells.Add(made);
        for (var i = 0; i < _cells.Count; i++)
        {
            _cells[i].Node.SetActive(i < shown.Count);
            if (i < shown.Count)
                _cells[i].InitUI(shown[i]);
        }
        goEmpty.SetActive(shown.Count == 0);
    }
}

[ResourceConfig("UI/Templates/Hall/Activity/UIHallTimeLimitedShop")]
public class UIHallTimeLimitedShop : OfferPage<CTimeLimitedShop>
{
    public override Action? ShowRuleClick => static () =>
        UIPopupRules.ShowLocalized(Localization.GetText("Activity_TimeLimitedShop_Info_Title"), "Activity_TimeLimitedShop_Info");

    protected override void Load(CTimeLimitedShop activity, bool isNew) => activity.GetOffers(isNew, Fill);
}
