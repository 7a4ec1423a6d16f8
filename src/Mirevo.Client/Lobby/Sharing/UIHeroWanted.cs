/*
 * Turns a piece into a wanted poster, with paper picked by chance and a bounty and stars that
 * follow from its price and level.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A poster that offers a bounty for a piece.</summary>
public class UIHeroWanted : UILink
{
    const int NewPaper = 60, Multiplier = 3;

    public Image Paper, HeroImg, MaskImg;
    public Text HeroName, HeroMoney;
    public Node[] Stars = [];

    /// <param name="isHelp">It was lent by somebody else.</param>
    public void SetData(ChessCardRes cardRes, bool isHelp)
    {
        // Next gives 0 to 99, so 60 of 100 posters get the first paper.
        Paper.SetSpriteDynamic(Random.Shared.Next(100) < NewPaper ? "Wanted_a" : "Wanted_b");
        HeroImg.SetSpriteDynamic($"IconHero_{cardRes.CardResId}");
        MaskImg.Node.SetActive(isHelp);
        HeroName.Content = cardRes.LocalizedName;
        // The price triples with each level above the first: a price of 4 at level 3 gives 4 * 3 *
        // 3 = 36, shown as $36.000.000.
        var bounty = (long)cardRes.BuyPrice;
        for (var star = 1; star < cardRes.CardLvl; star++)
            bounty *= Multiplier;
        HeroMoney.Content = $"${bounty}.000.000";
        for (var i = 0; i < Stars.Length; i++)
            Stars[i].SetActive(i < cardRes.CardLvl);
    }
}
