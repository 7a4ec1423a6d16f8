/*
 * Pages that list the offers of a CItemExchange below the goods the player holds for them. The
 * base class fills the strip of goods and redraws whenever the bag changes; each subclass calls it
 * first and then lays out the offers, one as scrolling rows and the other as cards.
 */
namespace Mirevo.Client.Economy;

/// <summary>What the player has collected, and what it can be exchanged for.</summary>
public abstract class ExchangePage : EventPage<CItemExchange>
{
    public GoodsStrip Owned;

    protected override void HookEnable()
    {
        base.HookEnable();
        // A trade changes the bag, and with it the counts in the strip and which offers can be
        // had.
        Follow(BagDataMgr.Instance.DataChangeDlg, Redraw);
    }

    /// <summary>
    /// Goods of which the player has none are listed too, with 0; ids for which no GoodsData can be
    /// made are left out.
    /// </summary>
    protected override void Show(CItemExchange activity) =>
        Owned.Show(
            [.. activity.Collected.Select(static id => GoodsData.Create(id, (uint)BagDataMgr.Instance.GetGoodsCount(id)))
                .OfType<GoodsData>()]);
}

/// <summary>A row for each exchange.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallItemExchange")]
public class UIHallItemExchange : ExchangePage
{
    public ScrollViewFiller CollectTaskItemList;
    public ItemExchangeView CollectTaskItem;

    public override Action? ShowRuleClick => static () =>
        UIPopupRules.Show(Localization.GetText("Activity_CollectItems_Title"), tips: Localization.GetText("Activity_CollectItems_Des_2"));

    protected override void Show(CItemExchange activity)
    {
        base.Show(activity);
        // The rows are built from Template and ItemsParams, so both are set before the refresh.
        CollectTaskItemList.Template = CollectTaskItem.Node;
        CollectTaskItemList.ItemsParams = activity.ListTaskItemExchange;
        CollectTaskItemList.RefreshItems();
    }
}

/// <summary>For players who return: a card for each exchange.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallBackflowItemExchange")]
public class UIHallBackflowItemExchange : ExchangePage
{
    public ExchangeCard Card;
    public Node Cards;

    readonly List<ExchangeCard> _cards = [];

    protected override void Show(CItemExchange activity)
    {
        base.Show(activity);
        _cards.ShowFor(activity.ListTaskItemExchange, Card, Cards, static (card, offer) => card.Show(offer));
    }
}
