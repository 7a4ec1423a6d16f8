namespace Mirevo.Client.Battle;

/// <summary>Creeps have left an item.</summary>
public class DrogEquip : PlayerNewsCheck
{
    protected override bool IsMeant(in PlayerDataUpdateEvent news) => news.DataType == PlayerDataUpdateEvent.Type.EquipDrop;
}
