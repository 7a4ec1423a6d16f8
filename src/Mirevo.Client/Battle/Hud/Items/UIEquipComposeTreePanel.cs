namespace Mirevo.Client.Battle;

/// <summary>What can be made of an item.</summary>
[Pending]
public class UIEquipComposeTreePanel : TemplateSingleton<UIEquipComposeTreePanel>
{
    public bool IsOpen { get; private set; }

    /// <summary>Hides the recipes without closing them.</summary>
    public void SetWindowActive(bool active) { }
}
