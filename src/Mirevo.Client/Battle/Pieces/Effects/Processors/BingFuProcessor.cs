namespace Mirevo.Client.Battle;

/// <summary>Frozen.</summary>
public class BingFuProcessor : BattleEffectInfoCharacterProcessor.IProcessor
{
    public void OnApply(Entity eEntity, EntityManager eManager) =>
        FighterLook.Pause(EffectOwners.CarrierOf(eEntity, eManager), eManager, true);

    public void OnRemove(Entity eEntity, EntityManager eManager) =>
        FighterLook.Pause(EffectOwners.CarrierOf(eEntity, eManager), eManager, false);
}
