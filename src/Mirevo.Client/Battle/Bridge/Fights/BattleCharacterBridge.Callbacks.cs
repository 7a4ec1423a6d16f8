namespace Mirevo.Client.Battle;

public static partial class BattleCharacterBridge
{
    /// <summary>The first argument is always the fighter's <see cref="BattleCharacter"/>.</summary>
    static readonly BattleCharacterSlots _callbacks = new()
    {
        OnCreateAt = (fighter, x, y) => OnCreateAt(Of(fighter), x, y),
        OnMoveTo = (fighter, x, y) => OnMoveTo(Of(fighter), x, y),
        OnFlashTo = (fighter, x, y) => OnFlashTo(Of(fighter), x, y),
        OnLaunchedByXiaoXiao = (fighter, x, y) => OnLaunched(Of(fighter), x, y),
        OnPushedAway = (fighter, speed, x, y) => OnPushedAway(Of(fighter), speed, x, y),
        OnLockTarget = (fighter, target) => OnLockTarget(Of(fighter), Of(target)),
        OnCharacterRotChange = (fighter, x, y) => Turn(Of(fighter), new Vector3(x, 0, y)),
        OnSkillMove = (fighter, x, y) => Entities.Write<SkillMoveTarget>(Of(fighter)).position = new Vector3(x, 0, y),
        OnCharacterDead = (fighter, _, _) => OnCharacterDead(Of(fighter)),
        OnCreepDead = (fighter, index, _, _) => OnCreepDead(Of(fighter), index),
        OnCharacterChanged = (fighter, _, _) => Leave(Of(fighter)),

        OnStartUsingSkill = (fighter, target, skill, anim) => OnStartUsingSkill(Of(fighter), target, skill, anim),
        OnUsingSkillSuccess = (fighter, target, skill, anim) => OnUsingSkillSuccess(Of(fighter), target, skill, anim),
        OnCharacterSkillInterrupted = (fighter, _) => Entities.Write<SkillUseState>(Of(fighter)).isSkillComplete = true,
        OnSkillFinishCharging = (fighter, skill) => OnSkillFinishCharging(Of(fighter), skill),
        OnRefreshSkillCDTime = (fighter, skill, time) => OnRefreshSkillCDTime(Of(fighter), skill, time),
        OnSkillBeginCD = (fighter, skill, item) => OnSkillBeginCD(Of(fighter), skill, item),
        OnStopCD = (fighter, skill) => OnStopCD(Of(fighter), skill),
        OnReduceSkillCD = (fighter, _, time) => SetWait(Of(fighter), Entities.Get<SkillCDData>(Of(fighter)).currentCD - time),
        OnDaMoDaoShiStealingSkillSuccess = (fighter, skill) => OnNewSkill(Of(fighter), skill),
        OnKaerSkillConfirmed = (fighter, skill) => OnNewSkill(Of(fighter), skill),

        OnEquip = (fighter, item) => Entities.Buffer<TempEquipData>(Of(fighter)).Add(new TempEquipData { id = item }),
        OnCharacterAttributeUpdate =
            (fighter, cd, max, min, _, range, _, _, hp, hpBack, mana, manaBack, armour, resistance, dodge, hurt, damage) =>
            OnAttributes(Of(fighter), cd, min, max, range, hp, hpBack, mana, manaBack, armour, resistance, dodge, hurt, damage),
        OnCharacterHMPUpdate = (fighter, hp, mp) => OnHealth(Of(fighter), hp, mp),
        OnApplyBuff = (fighter, buff, _) => OnApplyBuff(Of(fighter), BattleBuffBridge.s_cache[buff]),
        OnDamage =
            (fighter, source, summoner, _, damage, _, crit, _, isSkill) => OnDamage(fighter, source, summoner, damage, crit, isSkill),
        OnDodge = (fighter, _) => ShowText(Of(fighter), 1.5f, "Common/Templates/FloatText_Miss", null, _showMiss),
        OnCharacterVampire = (fighter, _) => OnVampire(Of(fighter)),
        OnKillStreak = (fighter, streak) => OnKillStreak(Of(fighter), streak),
    };

    static Entity Of(nint fighter) => s_cache[fighter];
}
