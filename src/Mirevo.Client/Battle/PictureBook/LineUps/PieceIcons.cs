namespace Mirevo.Client.Battle;

public static class PieceIcons
{
    /// <summary>Shows pieces side by side, each on the colour of its rank.</summary>
    /// <param name="clicked">Without it, presses reach what lies below.</param>
    /// <param name="most">In a row.</param>
    public static void Show(this List<UIHeroSimpleIconElementPic> icons, List<ChessCardRes> pieces, GridLayout into,
        Action<UIHeroSimpleIconElementPic>? clicked, int most = int.MaxValue)
    {
        into.ConstraintCount = Math.Clamp(pieces.Count, 1, Math.Max(1, most));
        icons.ShowFor(pieces, UIBattleHelper.GetChessmanSimpleElementPic, into.Node, (icon, piece) =>
        {
            icon.InitUI(new ChessCardData(piece), isShowStar: false, clicked);
            icon.SetBgSprite($"ui_goods_{(int)piece.Quality}");
        });
    }
}
