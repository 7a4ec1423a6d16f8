namespace Mirevo.Client.Battle;

/// <summary>An item on the ground, as pointers find it.</summary>
[Pending]
public class EquipmentCollider : Component
{
    /// <param name="configIndex">Row of the item.</param>
    public void RefreshData(uint handle, int configIndex) { }
}
