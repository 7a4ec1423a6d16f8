/*
 * Holds a rotation with its version; a default value is a zero quaternion, not the identity.
 */
namespace Mirevo.Client.Battle;

public struct Rotate : IEntityData
{
    public Quaternion rotate;
    public byte version;
}
