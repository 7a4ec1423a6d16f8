namespace Mirevo.Client.Battle;

/// <summary>A buff, and who has it.</summary>
public struct BuffPerformerType : IEntityData
{
    public Entity targetEntity;
}
