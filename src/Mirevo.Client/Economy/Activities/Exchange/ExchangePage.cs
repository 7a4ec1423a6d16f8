namespace Mirevo.Client.Economy;

/// <summary>What the player has collected, and what it can be exchanged for.</summary>
public abstract class ExchangePage : EventPage<CItemExchange>
{
    public GoodsStrip Owned;
    public ScrollViewFiller CollectTaskItemList;
    public ItemExchangeView CollectTaskItem;

    public override Action? ShowRuleClick => static () =>
        UIPopupRules.Show(Localization.GetText("Activity_CollectItems_Title"), tips: Localization.GetText("Activity_CollectItems_Des_2"));

    protected override void HookEnable()
    {
        base.HookEnable();
        Follow(BagDataMgr.Instance.DataChangeDlg, Redraw);
    }

    protected override void Show(CItemExchange activity)
    {
        Owned.Show(
            [.. activity.Collected.Select(static id => GoodsData.Create(id, (uint)BagDataMgr.Instance.GetGoodsCount(id)))
                .OfType<GoodsData>()]);
        CollectTaskItemList.Template = CollectTaskItem.Node;
        CollectTaskItemList.ItemsParams = activity.ListTaskItemExchange;
        CollectTaskItemList.RefreshItems();
    }
}

[ResourceConfig("UI/Templates/Hall/Activity/UIHallItemExchange")]
public class UIHallItemExchange : ExchangePage;

/// <summary>For players who return.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallBackflowItemExchange")]
public class UIHallBackflowItemExchange : ExchangePage;
