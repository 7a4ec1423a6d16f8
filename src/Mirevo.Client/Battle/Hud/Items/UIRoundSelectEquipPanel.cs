namespace Mirevo.Client.Battle;

/// <summary>Gifts of which the player takes some.</summary>
[Pending]
public class UIRoundSelectEquipPanel : TemplateSingleton<UIRoundSelectEquipPanel>
{
    public bool IsOpen { get; private set; }
}
