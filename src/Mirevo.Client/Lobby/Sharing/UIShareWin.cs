/*
 * Shows the line-up of a match as a wall of wanted posters. Fill notes the match in ShareMgr and
 * writes mode, rank and tier. NameLineUp then looks for a known line-up whose heroes the player
 * all had, and ShowPieces copies the template Poster once for each piece, in one or two centred
 * rows. The first works with hero numbers, the second with the full ids of the pieces.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Every piece of a line-up is a wanted poster.</summary>
[ResourceConfig("UI/Templates/Hall/Share/UIShareWin")]
public class UIShareWin : PictureOf<PvpCombatSettlement>
{
    const int MostCards = 15, LargeCards = 10, Solid = 1000;
    const float Small = .8f, Across = 196, Down = 250;

    public Text GenreName, Mode, RankTxt;
    public Text[] Describes = [];
    public Image Cup;
    public Node Posters;
    public UIHeroWanted Poster;

    protected override void Fill(PvpCombatSettlement match)
    {
        if (match.MainPlayCampData is not { } row)
            return;
        (ShareMgr.PvpEndTime, ShareMgr.SharedMatch) = (match.EndTime, row.PvpId);
        Mode.Content = row.ModeName;
        // The rank counts from 0, so 0 is shown as NO.1.
        RankTxt.Content = $"NO.{row.Rank + 1}";
        var player = SelfPlayerInfo.PlayerInfo;
        Cup.SetSpriteDynamic(CupDataMgr.Instance.GetCupDataByScore(row.Mode == PVPMODE.TeamBattleRank ? player.TMMR : player.MMR)?.Icon
            ?? "");
        // The whole division drops the last three digits, so 1004002 becomes 1004. In the set,
        // several pieces of one hero count once, which is enough for the comparison.
        NameLineUp([.. row.PlayerStat.ChessList.Select(static piece => piece / Solid)]);
        ShowPieces(row.PlayerStat);
    }

    void NameLineUp(HashSet<uint> heroes)
    {
        var isChinese = GameSettings.Instance.IsChinese();
        var known = CompareList(heroes);
        // A line-up that isn't known gets the first part of a general text, or no name if there is
        // none.
        GenreName.Content = known != null
            ? Localization.GetCfgText(isChinese ? known.ShareName : known.Name)
            : ShareWords.Parts(Localization.GetText(isChinese ? "Share_Lineup_1" : "Share_Lineup_3"), 1).FirstOrDefault("");
        var words = ShareWords.Parts(known is { ShareTex: not "" }
            ? Localization.GetCfgText(known.ShareTex) : Localization.GetText("Share_Lineup_2"), Describes.Length);
        foreach (var (text, word) in Describes.Zip(words))
            text.Content = word;
    }

    /// <summary>Who has all heroes of a known line-up has played that.</summary>
    static GenreData? CompareList(HashSet<uint> heroes) => CfgDataMgr.Instance.GetAllGenreData()
        .FirstOrDefault(row => row.ChessList.Split('|').All(id => uint.TryParse(id, out var piece) && heroes.Contains(piece / Solid)));

    void ShowPieces(CSDTPvpPlayerStat player)
    {
        // The player's own pieces come before the lent ones, so the limit of 15 cuts lent ones
        // first. Ids without a card are dropped before the count, as the layout depends on it.
        var pieces = player.ChessList.Select(static id => (id, isLent: false))
            .Concat(player.ShareChessList.Select(static id => (id, isLent: true)))
            .Select(static piece => (Card: ChessCardResManager.Instance.GetResByEntityId(piece.id), piece.isLent))
            .Where(static piece => piece.Card != null).Take(MostCards).ToList();
        // The template is hidden, so each copy has to be switched on below.
        Poster.Node.SetActive(false);
        // Up to five posters stand in one row. More are split, with the odd one above: 7 gives 4
        // and 3. From 11 on, all are drawn at 0.8 of their size.
        var (size, upper) = (pieces.Count > LargeCards ? Small : 1, pieces.Count > LargeCards / 2 ? (pieces.Count + 1) / 2 : pieces.Count);
        for (var i = 0; i < pieces.Count; i++)
        {
            var poster = Poster.Node.Copy(Posters).Get<UIHeroWanted>()!;
            poster.Node.SetActive(true);
            poster.Node.LocalScale = new Vector3(size);
            // The place starts again at 0 in the lower row. At full size a row of four stands at
            // -294, -98, 98 and 294 around the middle, and two rows are 250 apart; smaller posters
            // move closer together by the same factor.
            var (place, count) = i < upper ? (i, upper) : (i - upper, pieces.Count - upper);
            ((RectNode)poster.Node).AnchoredPosition =
                new Vector2((place - (count - 1) / 2f) * Across, upper == pieces.Count ? 0 : i < upper ? Down / 2 : -Down / 2) * size;
            poster.SetData(pieces[i].Card!, pieces[i].isLent);
        }
    }
}
