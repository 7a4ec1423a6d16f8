namespace Mirevo.Client.Battle;

/// <summary>The players of the match with their health.</summary>
[Pending]
public class UIBattlePlayerPanel : TemplateSingleton<UIBattlePlayerPanel>
{
    public Node PlayerListWindow;
}
