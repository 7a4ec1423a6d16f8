/*
 * Fills one row of the scrolling list with an offer's costs, awards and progress, and passes a
 * click on to that offer.
 */
namespace Mirevo.Client.Economy;

/// <summary>What something costs, and the button that takes it.</summary>
public class ItemExchangeView : Component, IScrollViewFillItem
{
    public GoodsStrip CollectionList, AwardList;
    public Text Progress, TxtName;
    public Node Ready, RedPoint, Got;
    public GrayGraphics GetBtn;

    ExchangeTaskInfo? _taskItemInfo;

    public void SetFillParam(object? p, int idx)
    {
        // Any other parameter leaves the row and its offer unchanged.
        if (p is not ExchangeTaskInfo offer)
            return;
        _taskItemInfo = offer;
        CollectionList.Show([.. offer.Conds.Select(cost => GoodsData.Create(cost.Id, cost.Count)).OfType<GoodsData>()]);
        AwardList.Show(offer.Awards);
        // Named only if there is exactly one award; with none or several the name stays empty.
        TxtName.Content = offer.Awards is [var only] ? GoodsData.GetGoodsName(only.Id) : "";
        var can = offer.CanExchange();
        // With 1 of 3 done, enough goods give a plain 1/3 and too few a red 1; at 3 of 3 the 3 is
        // green.
        Progress.Content = can ? $"{offer.ExchangedTime}/{offer.LimitedExchangeTime}" : offer.ExchangeProgress; // red means that it can't be had
        Ready.SetActive(can);
        RedPoint.SetActive(can);
        Got.SetActive(offer.OverExchangeTime);
        GetBtn.Node.SetActive(!offer.OverExchangeTime);
        GetBtn.SetGray(!can);
    }

    public void Exchange() => _taskItemInfo?.Exchange();
}
