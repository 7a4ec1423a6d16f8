/*
 * Holds both ends of a move; its seconds are in MoveDataKeepTime.
 */
namespace Mirevo.Client.Battle;

public struct MoveData : IEntityData
{
    public Vector3 startPosition;
    public Vector3 targetPostion;
}
