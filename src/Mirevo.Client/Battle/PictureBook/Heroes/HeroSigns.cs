namespace Mirevo.Client.Battle;

/// <summary>The signs of a hero's synergies.</summary>
public static class HeroSigns
{
    /// <summary>Races first; places without one are hidden.</summary>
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
