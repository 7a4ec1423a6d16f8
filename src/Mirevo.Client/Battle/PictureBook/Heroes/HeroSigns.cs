namespace Mirevo.Client.Battle;

/// <summary>What tells heroes apart in a list.</summary>
public static class HeroSigns
{
    /// <summary>In the colour of its rank.</summary>
    public static void ShowName(this Text text, ChessCardRes hero) =>
        (text.Content, text.Color) = (hero.LocalizedName, GlobalConfig.Instance.GetQualityColorBagTxt((int)hero.Quality + 1));

    /// <summary>The signs of its synergies, races first; places without one are hidden.</summary>
    public static void ShowSynergies(this Image[] signs, ChessCardRes hero)
    {
        var place = 0;
        foreach (var synergy in hero.Synergies)
            if (place < signs.Length)
            {
                signs[place].Node.SetActive(true);
                signs[place++].SetSpriteDynamic(UIBattleHelper.GetSynergySprite(synergy));
            }
        for (; place < signs.Length; place++)
            signs[place].Node.SetActive(false);
    }
}
