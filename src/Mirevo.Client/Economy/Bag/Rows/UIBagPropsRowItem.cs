namespace Mirevo.Client.Economy;

public class UIBagPropsRowItem : BagRow<UIBagPropsItem, BagPropsData>
{
    protected override void Fill(UIBagPropsItem cell, BagPropsData data) => cell.InitUI(data, Choose);

    void Choose(BagPropsData data) => Node.GetAbove<UIHallBag>()?.UpdateContent(data);
}
