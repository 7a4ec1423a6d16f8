namespace Mirevo.Client.Battle;

/// <summary>Pieces at the left, and at the right those that can stand in for them.</summary>
public class UIHeroSimpleIconElementRoot : Component
{
    public GridLayout ContentSimpleLeft, ContentSimpleRight;

    readonly List<UIHeroSimpleIconElementPic> _left = [], _right = [];

    public void InitUI(StandbyChess standbyChess)
    {
        _left.Show(RecommendBaseItem.Find(standbyChess.Left.Split('|')), ContentSimpleLeft, null);
        _right.Show(RecommendBaseItem.Find(standbyChess.Right.Split('|')), ContentSimpleRight, null);
    }
}
