namespace Mirevo.Client.Battle;

/// <summary>Something of a match that is shown by an entity.</summary>
public abstract class BattleEntityData
{
    /// <summary>The null entity if nothing shows it.</summary>
    public Entity Entity;
}
