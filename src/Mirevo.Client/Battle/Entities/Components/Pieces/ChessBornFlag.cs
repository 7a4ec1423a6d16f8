/*
 * Carries no value: adding or removing it is the only possible change.
 */
namespace Mirevo.Client.Battle;

public struct ChessBornFlag : IEntityData;
