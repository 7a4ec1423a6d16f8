/*
 * Turns a lack of tickets into an offer: goods sold in the mall open the purchase, others only
 * give a message with their name, and unknown ones nothing.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Leads a player who lacks tickets to the mall.</summary>
public static class UIPopupWorkshopBuyTips
{
    /// <param name="consume">What is needed in all.</param>
    public static void OpenUI(Consume? consume)
    {
        if (consume == null)
            return;
        if (BagDataMgr.Instance.GetMallGoodsDataById(consume.Id, mallGoodId: false) is { } offer)
        {
            // Leaves a purchase window alone that is open already. Otherwise it asks for what is
            // missing, at least one: 5 needed and 3 owned make 2.
            if (!UIPopupMallBuy.HasInstance)
                FunctionSkip.OnMallGoodsBuyClick(offer.ZeroIndexMallConsume,
                    Math.Max(1, (int)(consume.Count - (long)BagDataMgr.Instance.GetGoodsCount(consume.Id))));
        }
        else if (CfgDataMgr.Instance.GetItemBaseData(consume.Id) is { } goods)
            UIPopupTips.Show(Localization.GetText("HallMall_7", Localization.GetText(goods.Name)));
    }
}
