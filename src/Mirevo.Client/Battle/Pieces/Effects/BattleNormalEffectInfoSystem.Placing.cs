/*
 * Decides where and how a loaded effect is put on a figure. PlaceOnce and Attach hand the effect
 * to the binding system, the first for a single placing and the second to follow its target.
 * SendToCarrier moves the node itself and finishes the buff's loading, so its caller must not go
 * on afterwards. StartAtLaunch corrects the position of an effect that was already handed to
 * PlaceOnce.
 */
namespace Mirevo.Client.Battle;

public sealed partial class BattleNormalEffectInfoSystem
{
    /// <summary>
    /// The effect takes the size of its socket only under SnapToTarget. It lives for FadeTime, 5
    /// seconds, if it fades out, and otherwise 0, which sets no limit.
    /// </summary>
    void PlaceOnce(Entity effect, Entity figure, in EffectInfoRow row, in NormalEffectInfoData info) =>
        Binding.PushEffectCreate(figure, row.SocketOf(info.index), row.Data.ScaleRule == AttachTargetType.SnapToTarget, effect,
            row.Data.ParticleFadeOut ? FadeTime : 0);

    internal void Attach(Entity effect, Entity owner, in EffectInfoRow row, in NormalEffectInfoData info)
    {
        // Begins with everything followed; the rules below only take single flags away.
        var flags = AttachBonePositionComponent.FollowAll;
        if (Entities.Has<BuffPerformerType>(owner) && Entities.GetObject<Node>(effect) is { } node)
        {
            Turn(node, owner, row);
            if (row.Data.ScaleRule != AttachTargetType.SnapToTarget)
                flags = FollowButSize;
            // The size flag was cleared just above, so the scale set here by the carrier's star is
            // not replaced by that of the figure.
            if (row.Data.ScaleRule == AttachTargetType.KeepRelative)
                node.LocalScale = new Vector3(SizeOf(EffectOwners.CarrierOf(owner, Entities)));
        }
        // Also applies to effects that are not on buffs. A buff with KeepRelative and
        // AbsoluteRotation thus loses both the size and the rotation flag.
        if (row.Data.AbsoluteRotation)
            flags &= ~(int)AttachBonePositionComponent.AttachFlag.ROTGATE_SHIFT;
        Binding.PushBindEffect(info.targetEntity, row.Data.LocationRule, row.SocketOf(info.index), effect,
            row.Data.AttachedRelativeLocation, row.Data.ParticleFadeOut, FadeTime, flags);
    }

    /// <summary>Away from the skill object that caused the buff, else as its caster looks.</summary>
    void Turn(Node effect, Entity buff, in EffectInfoRow row)
    {
        // The native pointer is wrapped only while the bridge still lists the buff, and false
        // leaves the ownership of the native object where it is. If the buff or its skill object
        // is not listed, shot stays default and the caster's facing is used below.
        var shot = Entities.TryGet<CPPPtr>(buff, out var native) && BattleBuffBridge.s_cache.ContainsKey(native.cppPointer)
            ? BattleSkillObjectBridge.s_cache.GetValueOrDefault(new BattleBuff(native.cppPointer, false).source_obj.swigCPtr)
            : default;
        // Height is dropped so that the effect stays level: from (1, 2, 1) to (4, 0, 1) gives (3,
        // 0, 0). AbsoluteRotation does not prevent this turn, only the one by the caster.
        if (Entities.TryGet<Position>(shot, out var from) && Entities.TryGet<Position>(EffectOwners.CarrierOf(buff, Entities), out var to))
            effect.LocalRotation = Facing.Along((to.position - from.position) with { Y = 0 });
        else if (!row.Data.AbsoluteRotation && Entities.TryGet<Rotate>(EffectOwners.SourceOf(buff, Entities), out var facing))
            effect.LocalRotation = facing.rotate;
    }

    /// <summary>
    /// Stars 1 to 3 read entries 0 to 2, and the clamp sends star 0 to entry 0 and star 4 to entry
    /// 2. Without a row or a running battle the size is 1.
    /// </summary>
    float SizeOf(Entity carrier) =>
        BattleCharacterConfigManager.TryGetRowOf(carrier, Entities, out var row) && BattleWorld.instance is { } battle
            ? battle.battleClientData.starScale[Math.Clamp(row.star - 1, 0, 2)]
            : 1;

    /// <summary>Flies from whoever cast the buff to whoever has it.</summary>
    void SendToCarrier(Entity effect, Entity buff, in EffectInfoRow row)
    {
        // Both figures are needed. If one is missing the effect goes back through the free queue,
        // and the buff is still marked as loaded, so there is no second try.
        var (from, to) = (SocketOf(EffectOwners.SourceOf(buff, Entities), row), SocketOf(EffectOwners.CarrierOf(buff, Entities), row));
        if (from != null && to != null && Entities.GetObject<Node>(effect) is { } node)
        {
            var config = BattleEffectInfoSpecialConfig.Instance.xiQuLingHunConfig;
            node.Position = from.Position;
            node.GetOrAdd<TargetMoveEffect>().SetData(config.flyTime, config.keepTime, to);
        }
        else
            _freeSystem.mainThreadFreeQueueNodes.Enqueue(effect);
        Commands.AddComponent<EffectLoadComplete>(buff, false);
    }

    Node? SocketOf(Entity fighter, in EffectInfoRow row) =>
        EffectOwners.FigureOf(fighter, Entities) is { } figure ? BattleLogicHelper.GetBindTransform(row.Data.AttachSocket, figure) : null;

    void StartAtLaunch(Entity effect, Entity shot)
    {
        if (Entities.GetObject<Node>(effect) is { } node)
            node.Position = BattleLogicHelper.GetAreaInitScenePosition(shot, Entities);
        // Follows the move, so the trail does not stretch from the former place to the launch
        // point.
        Entities.GetObject<ManulFXTrailClear>(effect)?.Clear();
    }
}
