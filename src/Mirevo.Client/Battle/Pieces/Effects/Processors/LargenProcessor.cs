namespace Mirevo.Client.Battle;

/// <summary>Whoever has the buff is larger.</summary>
public class LargenProcessor : BattleEffectInfoCharacterProcessor.IProcessor
{
    const float Growth = 1.2f;

    public void OnApply(Entity eEntity, EntityManager eManager)
    {
        var owner = EffectOwners.CarrierOf(eEntity, eManager);
        if (eManager.TryGet<Scale>(owner, out var size))
            Grow(owner, size.scale, size.scale * Growth, eManager);
    }

    public void OnRemove(Entity eEntity, EntityManager eManager)
    {
        var owner = EffectOwners.CarrierOf(eEntity, eManager);
        if (eManager.TryGet<Scale>(owner, out var size))
            Grow(owner, size.scale, Vector3.One, eManager);
    }

    static void Grow(Entity owner, Vector3 from, Vector3 to, EntityManager eManager)
    {
        eManager.Add(owner, new SimpleScaleAnim { startScale = from, endScale = to });
        eManager.Add(owner, new SimpleKeepTime { time = BattleContextData.LOGIC_ELAPSE });
    }
}
