namespace Mirevo.Client.Battle;

/// <summary>Two effects that depend on the stars.</summary>
public class ZhanShenProcessor : BattleEffectInfoCharacterProcessor.IProcessor
{
    const float EffectTime = 3;

    public void OnApply(Entity eEntity, EntityManager eManager)
    {
        var owner = EffectOwners.CarrierOf(eEntity, eManager);
        if (!BattleCharacterConfigManager.TryGetRowOf(owner, eManager, out var row)
            || BattleLogicHelper.GetZhanshenEffectConfig(row.star - 1) is not { } config)
            return;
        Bind(owner, config.pos1, config.effectUrl1);
        Bind(owner, config.pos2, config.effectUrl2);
    }

    public void OnRemove(Entity eEntity, EntityManager eManager) { }

    static void Bind(Entity owner, EffectBindSocket socket, string effect) =>
        BattleWorld.instance!.bindEffectSystem.PushAutoDestroyCharacterBindEffect(
        owner, AttachTargetType.SnapToTarget, socket, SkinHelper.GetEffectSkinPathAutoCheck(effect, owner), default, EffectTime,
        AttachBonePositionComponent.FollowAll, null, null);
}
