namespace Mirevo.Client.Battle;

/// <summary>Under the banner of a round: its gold, and the damage that late rounds do to everybody.</summary>
public class UIBattleRoundExt : Component
{
    public Text Text_TotalGoldTitle, Text_TotalGoldValue, Text_TiredTitle, Text_TiredValue;
    public Node go_tiredRoot;

    public void FreshView(int totalGold, int tiredValue)
    {
        (Text_TotalGoldTitle.Content, Text_TotalGoldValue.Content) = (Localization.GetText("UIBattle_GoldTips_06"), $"+{totalGold}");
        go_tiredRoot.SetActive(tiredValue > 0);
        (Text_TiredTitle.Content, Text_TiredValue.Content) = (Localization.GetText("UIBattle_TiredDamage"), $"{tiredValue}");
    }
}
