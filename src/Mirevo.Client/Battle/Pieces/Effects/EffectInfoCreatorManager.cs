namespace Mirevo.Client.Battle;

/// <summary>Makes the effects of skills, buffs and what skills send out.</summary>
[Pending]
public class EffectInfoCreatorManager
{
    public static EffectInfoCreatorManager instance { get; } = new();

    /// <param name="configIndex">Row of the effect; -1 for none.</param>
    /// <param name="index">Which of the row's effects.</param>
    public void CreateByConfigIndex(int configIndex, EntityManager entityManager, Entity logicEntity, Entity targetEntity, int index) { }

    /// <summary>Shows that a fighter flashes from one cell to another.</summary>
    public void CheckTiaoDaoProcess(int id, EntityManager entityManager, Entity entity) { }
}
