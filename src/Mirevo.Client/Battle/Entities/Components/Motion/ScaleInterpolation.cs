/*
 * Holds the two scales to blend between, but no time of its own.
 */
namespace Mirevo.Client.Battle;

public struct ScaleInterpolation : IEntityData
{
    public Vector3 startScale;
    public Vector3 endScale;
}
