/*
 * Marks an entity as a ground item by presence alone, without data.
 */
namespace Mirevo.Client.Battle;

public struct GroundItemPerformerType : IEntityData;
