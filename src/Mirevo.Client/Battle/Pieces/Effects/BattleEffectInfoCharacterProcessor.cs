namespace Mirevo.Client.Battle;

/// <summary>Changes fighters while a buff or a skill object holds them.</summary>
[Pending]
public class BattleEffectInfoCharacterProcessor
{
    public static BattleEffectInfoCharacterProcessor instance { get; } = new();

    public void PostApplyProcessor(Entity eEntity, EntityManager eManager) { }

    public void PostRemoveProcessor(Entity eEntity, EntityManager eManager) { }

    public void PostFreeProcessor(Entity eEntity, EntityManager eManager) { }
}
