/*
 * Holds both ends of a scale animation; SimpleKeepTime has the seconds of simple animations.
 */
namespace Mirevo.Client.Battle;

public struct SimpleScaleAnim : IEntityData
{
    public Vector3 startScale;
    public Vector3 endScale;
}
