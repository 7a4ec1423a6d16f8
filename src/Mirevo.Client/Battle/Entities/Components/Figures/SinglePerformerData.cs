namespace Mirevo.Client.Battle;

/// <summary>On a thing of the battle: its figure.</summary>
public struct SinglePerformerData : IEntityData
{
    public Entity model;
}
