namespace Mirevo.Client.Battle;

/// <summary>Hangs in the air, lifted by the wind.</summary>
public class KaErChuiFengProcessor : BattleEffectInfoCharacterProcessor.IProcessor
{
    public void OnApply(Entity eEntity, EntityManager eManager)
    {
        var owner = EffectOwners.CarrierOf(eEntity, eManager);
        FighterLook.Act(owner, eManager, AnimationId.Action.DIZZY);
        KaErChuiFengProcessorSystem.s_instance?.AddKaerBuffEntity(owner,
            eManager.TryGet<ConfigIndex>(eEntity, out var row) ? row.configIndex : -1);
    }

    public void OnRemove(Entity eEntity, EntityManager eManager)
    {
        var owner = EffectOwners.CarrierOf(eEntity, eManager);
        FighterLook.Act(owner, eManager, AnimationId.Action.IDLE);
        KaErChuiFengProcessorSystem.s_instance?.AddRemoveKaerBuffEntity(owner);
    }
}
