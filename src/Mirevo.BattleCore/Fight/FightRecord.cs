namespace Mirevo.BattleCore;

/// <summary>First byte of each record in a fight log, one per method of <see cref="IFightSink"/>.</summary>
enum FightRecord : byte
{
    StepEnds = 0,
    UnitAppears = 1,
    UnitWears = 2,
    AttributesChange = 3,
    HealthChanges = 4,
    TargetChosen = 5,
    UnitWalks = 6,
    UnitLeaps = 7,
    UnitPushed = 8,
    SkillBegins = 9,
    SkillTakesEffect = 10,
    SkillCoolsDown = 11,
    SkillInterrupted = 12,
    ShotLaunched = 13,
    ShotMoves = 14,
    ShotArrives = 15,
    Damaged = 16,
    Dodged = 17,
    LifeStolen = 18,
    ManaEarned = 19,
    BuffApplied = 20,
    BuffRenewed = 21,
    BuffRemoved = 22,
    UnitDies = 23,
    CreepDies = 24,
    KillStreak = 25,
    UnitRides = 26,
}
