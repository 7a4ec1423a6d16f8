/*
 * Holds a scale with its version; a default value is zero, not one.
 */
namespace Mirevo.Client.Battle;

public struct Scale : IEntityData
{
    public Vector3 scale;
    public byte version;
}
