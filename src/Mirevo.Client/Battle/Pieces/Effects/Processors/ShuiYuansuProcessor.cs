namespace Mirevo.Client.Battle;

/// <summary>Rides on what it has sent out.</summary>
public class ShuiYuansuProcessor(bool isHideSoure, bool isPlayAction) : BattleEffectInfoCharacterProcessor.IProcessor
{
    public virtual void OnApply(Entity eEntity, EntityManager eManager)
    {
        var rider = EffectOwners.SourceOf(eEntity, eManager);
        if (!eManager.Has<Position>(rider))
            return;
        eManager.Add(rider, new AttachParentNode { parent = eEntity });
        if (isHideSoure)
            FighterLook.Show(rider, eManager, false);
    }

    public virtual void OnRemove(Entity eEntity, EntityManager eManager)
    {
        var rider = EffectOwners.SourceOf(eEntity, eManager);
        if (!eManager.TryGet<AttachParentNode>(rider, out var ride) || ride.parent != eEntity)
            return;
        eManager.Remove<AttachParentNode>(rider);
        eManager.Remove<MoveData>(rider);
        if (eManager.TryGet<SkillMoveTarget>(rider, out var landing))
            BattleCharacterBridge.SetPosition(rider, landing.position);
        if (isHideSoure)
            FighterLook.Show(rider, eManager, true);
        FighterLook.Act(rider, eManager, isPlayAction ? AnimationId.Action.SKILL_2 : AnimationId.Action.IDLE);
    }
}
