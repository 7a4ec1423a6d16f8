/*
 * Flag without fields, so it tells neither where from nor where to.
 */
namespace Mirevo.Client.Battle;

public struct ChessMoveFlag : IEntityData;
