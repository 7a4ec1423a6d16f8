namespace Mirevo.Client.Battle;

/// <summary>The area of a skill object grows to this radius.</summary>
public struct SpreadCmd : IEntityData
{
    public float radius;
}
