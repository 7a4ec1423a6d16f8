namespace Mirevo.Client.Battle;

/// <summary>Stars, and how many pieces have them.</summary>
public class UISameCardTipElement : Component
{
    /// <summary>With one child for each star.</summary>
    public Node StarPoint;
    public Text Text_CardCount;

    /// <param name="count">Not written for a single one.</param>
    public void FreshView(int lv, int count)
    {
        for (var i = 0; i < StarPoint.ChildCount; i++)
            StarPoint.Child(i).SetActive(i < lv);
        Text_CardCount.Node.SetActive(count > 1);
        Text_CardCount.Content = "x" + Utility.ToCachedString(count);
    }
}
