/*
 * Picks the item combinations out of the news that PlayerDataListener has matched to the host.
 */
namespace Mirevo.Client.Battle;

/// <summary>The player combines items.</summary>
public class AssembleEquipListener : PlayerDataListener
{
    protected override bool IsMeant(in PlayerDataUpdateEvent news) => news.DataType == PlayerDataUpdateEvent.Type.EquipCompose;
}
