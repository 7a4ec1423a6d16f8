namespace Mirevo.Client.Battle;

/// <summary>What each piece has done in the fight.</summary>
[Pending]
public class UIBattleDPSPanel : TemplateSingleton<UIBattleDPSPanel>
{
    public Node AnimContent;
}
