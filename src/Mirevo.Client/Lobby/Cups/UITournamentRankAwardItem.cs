/*
 * Shows one range of places, as a medal or as text, with the goods it wins.
 */
namespace Mirevo.Client.Lobby;

/// <summary>What a place wins, or several.</summary>
public class UITournamentRankAwardItem : UILink
{
    const int Medals = 3;

    public Image Rank123;
    public Text RankText;
    public Node GoodsRect;

    readonly List<UIGoodsItem> _cells = [];

    public void Init(RangeAward range)
    {
        // Only a single place up to 3 gets a medal: 2 to 2 shows medal_2, 4 to 4 the text "4", and
        // 1 to 3 the text "1-3".
        var hasMedal = range.Min == range.Max && range.Min <= Medals;
        Rank123.Node.SetActive(hasMedal);
        RankText.Node.SetActive(!hasMedal);
        if (hasMedal)
            Rank123.SetSpriteDynamic($"medal_{range.Min}");
        else
            RankText.Content = range.Min == range.Max ? $"{range.Min}" : $"{range.Min}-{range.Max}";
        // OfType drops awards for which Create gives null, so they leave no empty cell.
        _cells.ShowFor([.. range.Awards.Select(static award => GoodsData.Create(award.Id, award.Count)).OfType<GoodsData>()], GoodsRect);
    }
}
