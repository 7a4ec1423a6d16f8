namespace Mirevo.Client.Battle;

/// <summary>A skill object has thrown what it carried.</summary>
public struct SpewCmd : IEntityData;
