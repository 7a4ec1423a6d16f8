namespace Mirevo.BattleCore;

/// <summary>
/// Hears what happens in a fight, in order. Units, shots and buffs have numbers of their own, each counted from 0 and never used
/// again; −1 stands for none. Cells are those of the home player's view: home rows 0 to 3, visitor rows 4 to 7.
/// </summary>
public interface IFightSink
{
    /// <summary>A unit stands on the board. Its items follow, then its attributes, then its health.</summary>
    void UnitAppears(int unit, in UnitOrigin origin, int x, int y);

    void UnitWears(int unit, int itemId);

    void AttributesChange(int unit, in UnitAttributes attributes);

    void HealthChanges(int unit, int hp, int mana);

    void TargetChosen(int unit, int target);

    void UnitWalks(int unit, int x, int y);

    void UnitLeaps(int unit, int x, int y);

    /// <summary>A unit will land on a cell, together with the shot that it sends out next and rides on.</summary>
    void UnitRides(int unit, int x, int y);

    /// <param name="speed">Hundredths of a cell per second.</param>
    void UnitPushed(int unit, int speed, int x, int y);

    /// <summary>An attack or a skill begins.</summary>
    void SkillBegins(int unit, int target, int skillId);

    /// <summary>An attack or a skill takes effect.</summary>
    void SkillTakesEffect(int unit, int target, int skillId);

    void SkillCoolsDown(int unit, int skillId);

    void SkillInterrupted(int unit, int skillId);

    /// <summary>A shot leaves its source; its place is in hundredths of a cell.</summary>
    void ShotLaunched(int shot, int shotId, int source, int target, int x, int y);

    void ShotMoves(int shot, int x, int y);

    /// <summary>The shot has arrived and is no more.</summary>
    void ShotArrives(int shot);

    void Damaged(int unit, in Damage damage);

    void Dodged(int unit, int source);

    void LifeStolen(int unit, int amount);

    void ManaEarned(int unit, int amount, int mana);

    void BuffApplied(int buff, int buffId, int owner, int source);

    /// <summary>The same buff was applied again and starts anew.</summary>
    void BuffRenewed(int buff, int count);

    void BuffRemoved(int buff);

    /// <summary>A hero or a summoned unit falls. It is never named again.</summary>
    void UnitDies(int unit, int x, int y);

    /// <param name="index">Place of the creep in the round's list.</param>
    void CreepDies(int unit, int index, int x, int y);

    void KillStreak(int unit, int streak);

    /// <summary>One logic step is over.</summary>
    void StepEnds();
}
