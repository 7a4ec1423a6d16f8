/*
 * Holds a pause switch with its version; a default value is not paused.
 */
namespace Mirevo.Client.Battle;

public struct AnimationPause : IEntityData
{
    public bool isPause;
    public byte version;
}
