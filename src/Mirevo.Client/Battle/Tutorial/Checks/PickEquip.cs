namespace Mirevo.Client.Battle;

/// <summary>An item was picked up.</summary>
public class PickEquip : PlayerNewsCheck
{
    protected override bool IsMeant(in PlayerDataUpdateEvent news) => news.DataType == PlayerDataUpdateEvent.Type.EquipPick;
}
