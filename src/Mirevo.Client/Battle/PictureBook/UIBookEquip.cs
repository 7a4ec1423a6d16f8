namespace Mirevo.Client.Battle;

/// <summary>The picture of a piece of equipment in the book.</summary>
[Pending]
public class UIBookEquip : UILink
{
    /// <summary>From the pool; null until there is a template.</summary>
    public static UIBookEquip? Take() => null;

    public void InitUI(EquipmentRes equipment, bool isChoose) { }
}
