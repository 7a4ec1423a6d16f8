namespace Mirevo.Client.Economy;

/// <summary>An award that comes with bought levels, or with one after them.</summary>
public class UIBPBuyLvItem : UILink
{
    /// <summary>Place of the award, and the frame of the one that is shown in large.</summary>
    public Node tran, SelectObj;

    /// <summary>Says which later level gives it.</summary>
    public Node goUlock;
    public Text txtUlockLv;

    UIGoodsItem? _goodsItem;

    /// <param name="unlockLv">0 if it comes with the bought levels.</param>
    public void InitUI(GoodsData goods, uint unlockLv, bool isChosen, Action<GoodsData> choose)
    {
        DoInitIfDont();
        UIGoodsItem.ShowAt(ref _goodsItem, tran, goods, cell => choose(cell.goodData!))?.SetGray(unlockLv > 0);
        SelectObj.SetActive(isChosen);
        goUlock.SetActive(unlockLv > 0);
        txtUlockLv.Content = Localization.GetText("BattlePass_BuyLevel_UIContent_3", unlockLv);
    }
}
