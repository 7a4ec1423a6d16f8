namespace Mirevo.Client.Battle;

/// <summary>Needs nothing but its effect.</summary>
public class TianYaMoKeProcessor : BattleEffectInfoCharacterProcessor.IProcessor
{
    public void OnApply(Entity eEntity, EntityManager eManager) { }

    public void OnRemove(Entity eEntity, EntityManager eManager) { }
}
