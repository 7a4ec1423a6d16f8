/*
 * Has no fields, so queries can only ask whether an entity has it.
 */
namespace Mirevo.Client.Battle;

public struct ChessModelData : IEntityData;
