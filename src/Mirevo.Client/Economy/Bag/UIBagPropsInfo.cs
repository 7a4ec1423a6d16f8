/*
 * Picks the buttons for the chosen item by its type, and carries out its use. InitUI stores the
 * data that Use later reads, so until it has run, Use does nothing. From there, Use leads to a
 * window that suits the type, or to the general selection window.
 */
namespace Mirevo.Client.Economy;

/// <summary>What the player can do with a card, a box or a ticket.</summary>
public class UIBagPropsInfo : UILink
{
    const string NameWindow = "UIHallModifyName";

    public Node BtnUse, BtnUseTickets;
    public UIChestOpenButton BtnOpen;

    BagPropsData? _bagPropsData;

    public void InitUI(BagPropsData data)
    {
        DoInitIfDont();
        _bagPropsData = data;
        var type = data.goodsData.Type;
        BtnUseTickets.SetActive(type == ITEMTYPE.ItWorkshopTicket);
        BtnOpen.Node.SetActive(type == ITEMTYPE.RandChest);
        BtnOpen.SetData(data.goodsData, null);
        // Workshop tickets and chests have buttons of their own above; the other types listed here
        // also leave BtnUse hidden. A type missing from the list gets it.
        BtnUse.SetActive(type is not (ITEMTYPE.ItWorkshopTicket or ITEMTYPE.RandChest or ITEMTYPE.PassportTaskCard
            or ITEMTYPE.EggTicket or ITEMTYPE.DressPiece
            or ITEMTYPE.Key or ITEMTYPE.TournamentTicket));
    }

    public void UseTickets() => FunctionSkip.OpenUI("UIHallWorkshop", null);

    public void Use()
    {
        // The pattern also fails on null data, so this covers a missing item, a count of 0 and a
        // function that is switched off.
        if (_bagPropsData is not { goodsData: { Count: > 0 } goods } || !SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.BagSellItem))
            return;
        switch (goods.Type)
        {
            // The guard catches just the useless cards; a useful one falls through to the default
            // case and its selection window.
            case ITEMTYPE.ExperienceCard when CardRequests.IsUseless(goods.ID):
                UIPopupTips.ShowLocalized("UseGoods_0");
                break;
            case ITEMTYPE.RenameCard:
                FunctionSkip.OpenUI(NameWindow, null);
                break;
            case ITEMTYPE.DeductionCoupon:
                UIHallBattlePassport.OpenUI();
                break;
            case ITEMTYPE.DeductionMall:
                UIHallMall.OpenUI();
                break;
            case ITEMTYPE.ChessSkinDebris or ITEMTYPE.ChessPlayerDebris or ITEMTYPE.SceneDebris or ITEMTYPE.ExpiredSkinDebris:
                UIHallMallFragment.OpenUI();
                break;
            default:
                UIPopupBagPropsSelect.Show(_bagPropsData);
                break;
        }
    }
}
