namespace Mirevo.Client.Economy;

public class UIBagSellRowItem : BagRow<UIBagSellItem, BagSellData>
{
    /// <summary>For figures, which are tall.</summary>
    public bool IsRectangle;

    protected override void Fill(UIBagSellItem cell, BagSellData data) => cell.InitUI(data, IsRectangle);
}
