namespace Mirevo.Client.Economy;

public class UIBagSellRowItem : BagRow<UIBagSellItem, BagSellData>
{
    protected override void Fill(UIBagSellItem cell, BagSellData data) => cell.InitUI(data);
}
