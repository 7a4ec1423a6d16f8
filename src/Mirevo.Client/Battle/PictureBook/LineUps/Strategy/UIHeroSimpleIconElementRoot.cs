namespace Mirevo.Client.Battle;

/// <summary>Pieces at the left, and at the right those that can stand in for them.</summary>
public class UIHeroSimpleIconElementRoot : Component
{
    public RectNode ContentSimpleLeft, ContentSimpleRight;

    readonly List<UIHeroSimpleIconElementPic> _left = [], _right = [];

    public void InitUI(StandbyChess standbyChess)
    {
        Show(_left, standbyChess.Left, ContentSimpleLeft);
        Show(_right, standbyChess.Right, ContentSimpleRight);
    }

    static void Show(List<UIHeroSimpleIconElementPic> icons, string pieces, RectNode parent) =>
        icons.ShowFor(RecommendBaseItem.Find(pieces.Split('|')),
        UIBattleHelper.GetChessmanSimpleElementPic, parent, static (icon, piece) =>
        {
            icon.InitUI(new ChessCardData(piece), isShowStar: false, null);
            icon.SetBgSprite($"ui_goods_{(int)piece.Quality}");
        });
}
