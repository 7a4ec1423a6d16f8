namespace Mirevo.Client.Battle;

/// <summary>The player's items.</summary>
[Pending]
public class UIBattleEquipPanel : TemplateSingleton<UIBattleEquipPanel>
{
    public bool IsOpen { get; private set; }

    /// <summary>An item hangs on the pointer.</summary>
    public bool IsDragEquip { get; private set; }

    public EquipSource CurSelectEquip { get; private set; }

    public Node Button_Equip;

    /// <summary>Hides the items without closing them.</summary>
    public void SetWindowActive(bool active) { }
}
