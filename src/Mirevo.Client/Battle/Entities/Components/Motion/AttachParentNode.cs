/*
 * Ties an entity to a parent, with an offset that is zero by default.
 */
namespace Mirevo.Client.Battle;

public struct AttachParentNode : IEntityData
{
    public Entity parent;
    public Vector3 offsetPosition;
}
