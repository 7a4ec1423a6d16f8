namespace Mirevo.Client.Battle;

/// <summary>Thrown into the air.</summary>
public class JuYaProcessor : BattleEffectInfoCharacterProcessor.IProcessor
{
    const float Height = 2.5f, ShortestHop = .1f;

    public void OnApply(Entity eEntity, EntityManager eManager)
    {
        var owner = EffectOwners.CarrierOf(eEntity, eManager);
        if (!eManager.Has<Position>(owner))
            return;
        BuffConfigManager.TryGetRowOf(eEntity, eManager, out var row);
        eManager.Add(owner, new FlyHeightData { type = -1, height = Height });
        eManager.Add(owner, new MoveDataKeepTime { totalTime = Math.Max(ShortestHop, row.duration / 2) });
    }

    public void OnRemove(Entity eEntity, EntityManager eManager)
    {
        var owner = EffectOwners.CarrierOf(eEntity, eManager);
        if (!eManager.TryGet<Position>(owner, out var place))
            return;
        BattleCharacterBridge.SetPosition(owner, place.position with { Y = 0 });
        eManager.Remove<MoveDataKeepTime>(owner);
        eManager.Remove<FlyHeightData>(owner);
    }
}
