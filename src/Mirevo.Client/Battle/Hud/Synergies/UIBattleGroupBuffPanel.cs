namespace Mirevo.Client.Battle;

/// <summary>The active synergies.</summary>
[Pending]
public class UIBattleGroupBuffPanel : TemplateSingleton<UIBattleGroupBuffPanel>
{
    /// <summary>Shows those that aren't active yet.</summary>
    public Button Button_OpenUnActiveBuff;

    /// <summary>Folds the list to one button.</summary>
    public void SetMinView(bool isMin) { }
}
