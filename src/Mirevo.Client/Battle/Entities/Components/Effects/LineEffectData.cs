namespace Mirevo.Client.Battle;

/// <summary>A line from one figure to another. It stays hidden until both are there.</summary>
public struct LineEffectData : IEntityData
{
    public Entity startCharacterEntity;
    public EffectBindSocket startBindSocket;
    public Entity endCharacterEntity;
    public EffectBindSocket endBindSocket;
}
