namespace Mirevo.Client.Battle;

/// <summary>Where a skill object was launched.</summary>
public struct InitPosition : IEntityData
{
    public Vector3 position;
}
