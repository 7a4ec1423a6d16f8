namespace Mirevo.Client.Battle;

/// <summary>Under the banner of a victory: how many there have been in a row.</summary>
public class UIBattleWinExt : Component
{
    public Text Text_Combo;

    /// <param name="combo">One victory is no streak.</param>
    public void FreshView(int combo)
    {
        Node.SetActive(combo > 1);
        if (combo > 1)
            Text_Combo.Content = Localization.GetText("UIBattle_WinCombo", [combo]);
    }
}
