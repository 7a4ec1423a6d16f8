namespace Mirevo.Client.Battle;

/// <summary>The caster's arm reaches to the skill object.</summary>
public class GuiLingLuoLiProcessor : BattleEffectInfoCharacterProcessor.IProcessor
{
    public void OnApply(Entity eEntity, EntityManager eManager) => GuiLingLuoLiSystem.s_instance?.createEntities.Add(eEntity);

    public void OnRemove(Entity eEntity, EntityManager eManager)
    {
        if (GuiLingLuoLiSystem.s_instance is { } system && !system.createEntities.Remove(eEntity))
            system.disposeEntites.Add(eEntity);
    }
}
