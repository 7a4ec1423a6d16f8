namespace Mirevo.Client.Economy;

/// <summary>What comes on top of the contents once the player has opened so many chests of a kind.</summary>
public class UIRandomAwardItem : UILink
{
    public Node Place, isGet;
    public Text txtCount;

    UIGoodsItem? _cell;

    public void InitUI(CumulativeAward step, int opened)
    {
        var isReached = opened >= step.Cond;
        if (UIGoodsItem.ShowAt(ref _cell, Place, GoodsData.Create(step.Reward, step.Num),
            isReached ? null : cell => Look(cell, (int)step.Cond - opened)) is { } cell)
        {
            cell.SetGray(isReached);
            cell.UpdateContent();
        }
        txtCount.Content = $"{step.Cond}";
        isGet.SetActive(isReached);
    }

    static void Look(UIGoodsItem cell, int left)
    {
        if (cell.goodData is GoodsDataBox box)
            UIRandomBoxInfo.OpenUI(box, left);
        else
            FunctionSkip.OpenUIByGoodsData(cell.goodData, cell.Node, eTipsPos.Above);
    }
}
