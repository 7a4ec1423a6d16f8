/*
 * Collects the records of one fight in a growing byte buffer and puts the header in front when the
 * fight is over. Each event method calls a Begin overload, which makes room and writes the kind
 * byte, and then Put for the numbers that are left. A log holds neither field names nor record
 * lengths, so the order of the numbers here must match the order of the Take calls in
 * FightLogReader. Finish comes last, since it empties the buffer for the next fight.
 */
namespace Mirevo.BattleCore;

/// <summary>
/// Writes a fight as bytes that <see cref="FightLogReader"/> plays again: a header, then one record per event, each a kind and
/// its numbers in as few bytes as they need.
/// </summary>
public sealed class FightLog : IFightSink
{
    /// <summary>
    /// The reader accepts only this value, so a change to the order or meaning of the numbers needs
    /// a new one, or older logs would be misread.
    /// </summary>
    internal const int Format = 1;

    /// <summary>
    /// An int has 32 bits and a byte carries seven of them: four bytes hold 28, and the fifth takes
    /// the rest.
    /// </summary>
    const int LongestNumber = 5;
    /// <summary>
    /// The kind byte and the 14 numbers of AttributesChange, the unit and its 13 values, make 71
    /// bytes. A record with more numbers must raise this.
    /// </summary>
    const int LongestRecord = 1 + 14 * LongestNumber;

    byte[] _buffer = new byte[16 * 1024];
    int _length;

    /// <summary>64-bit FNV-1a of a log; never 0, which stands for no log.</summary>
    public static ulong Hash(ReadOnlySpan<byte> log)
    {
        var hash = 14695981039346656037;
        foreach (var value in log)
            hash = (hash ^ value) * 1099511628211;
        return hash == 0 ? 1 : hash;
    }

    /// <summary>The complete log. The writer is empty afterwards and can take the next fight.</summary>
    public byte[] Finish(in FightHeader header)
    {
        // The events are copied out first because the header is written over the start of the same
        // buffer. Its seven numbers need at most 35 bytes, so Put has room without Begin.
        var events = _buffer.AsSpan(0, _length).ToArray();
        _length = 0;
        Put(Format);
        Put(header.Round);
        Put(header.Home);
        Put(header.Visitor);
        Put(header.Steps);
        Put(header.HomeSurvivors);
        Put(header.VisitorSurvivors);
        var log = new byte[_length + events.Length];
        _buffer.AsSpan(0, _length).CopyTo(log);
        events.CopyTo(log, _length);
        _length = 0;
        return log;
    }

    public void StepEnds() => Begin(FightRecord.StepEnds);

    public void UnitAppears(int unit, in UnitOrigin origin, int x, int y)
    {
        Begin(FightRecord.UnitAppears, unit, origin.Player, origin.Id, origin.Tag);
        Put(x);
        Put(y);
    }

    public void UnitWears(int unit, int itemId) => Begin(FightRecord.UnitWears, unit, itemId);

    public void AttributesChange(int unit, in UnitAttributes attributes)
    {
        Begin(FightRecord.AttributesChange, unit, attributes.AttackCooldown, attributes.AttackMin, attributes.AttackMax);
        Put(attributes.AttackRange);
        Put(attributes.MoveSpeed);
        Put(attributes.SkillPower);
        Put(attributes.HpMax);
        Put(attributes.HpRecover);
        Put(attributes.ManaMax);
        Put(attributes.Armour);
        Put(attributes.MagicDefence);
        Put(attributes.Dodge);
        Put(attributes.ManaGain);
    }

    public void HealthChanges(int unit, int hp, int mana) => Begin(FightRecord.HealthChanges, unit, hp, mana);

    public void TargetChosen(int unit, int target) => Begin(FightRecord.TargetChosen, unit, target);

    public void UnitWalks(int unit, int x, int y) => Begin(FightRecord.UnitWalks, unit, x, y);

    public void UnitLeaps(int unit, int x, int y) => Begin(FightRecord.UnitLeaps, unit, x, y);

    public void UnitRides(int unit, int x, int y) => Begin(FightRecord.UnitRides, unit, x, y);

    public void UnitPushed(int unit, int speed, int x, int y) => Begin(FightRecord.UnitPushed, unit, speed, x, y);

    public void SkillBegins(int unit, int target, int skillId) => Begin(FightRecord.SkillBegins, unit, target, skillId);

    public void SkillTakesEffect(int unit, int target, int skillId) => Begin(FightRecord.SkillTakesEffect, unit, target, skillId);

    public void SkillCoolsDown(int unit, int skillId) => Begin(FightRecord.SkillCoolsDown, unit, skillId);

    public void SkillInterrupted(int unit, int skillId) => Begin(FightRecord.SkillInterrupted, unit, skillId);

    public void ShotLaunched(int shot, int shotId, int source, int target, int x, int y)
    {
        Begin(FightRecord.ShotLaunched, shot, shotId, source, target);
        Put(x);
        Put(y);
    }

    public void ShotMoves(int shot, int x, int y) => Begin(FightRecord.ShotMoves, shot, x, y);

    public void ShotArrives(int shot) => Begin(FightRecord.ShotArrives, shot);

    public void Damaged(int unit, in Damage damage)
    {
        Begin(FightRecord.Damaged, unit, damage.Source, damage.Summoner, damage.Base);
        Put(damage.Actual);
        Put(damage.HpLeft);
        // Three facts share one number: type 1 from a skill, not critical, gives 4 + 2 + 0 = 6,
        // which TakeDamage splits again.
        Put((int)damage.Type << 2 | (damage.IsSkill ? 2 : 0) | (damage.IsCritical ? 1 : 0));
    }

    public void Dodged(int unit, int source) => Begin(FightRecord.Dodged, unit, source);

    public void LifeStolen(int unit, int amount) => Begin(FightRecord.LifeStolen, unit, amount);

    public void ManaEarned(int unit, int amount, int mana) => Begin(FightRecord.ManaEarned, unit, amount, mana);

    public void BuffApplied(int buff, int buffId, int owner, int source) => Begin(FightRecord.BuffApplied, buff, buffId, owner, source);

    public void BuffRenewed(int buff, int count) => Begin(FightRecord.BuffRenewed, buff, count);

    public void BuffRemoved(int buff) => Begin(FightRecord.BuffRemoved, buff);

    public void UnitDies(int unit, int x, int y) => Begin(FightRecord.UnitDies, unit, x, y);

    public void CreepDies(int unit, int index, int x, int y) => Begin(FightRecord.CreepDies, unit, index, x, y);

    public void KillStreak(int unit, int streak) => Begin(FightRecord.KillStreak, unit, streak);

    void Begin(FightRecord kind)
    {
        // Put writes without a check, so room for a whole record is made here. Doubling once is
        // enough, as it adds at least 16384 bytes.
        if (_buffer.Length - _length < LongestRecord)
            Array.Resize(ref _buffer, _buffer.Length * 2);
        _buffer[_length++] = (byte)kind;
    }

    /// <summary>
    /// This and the longer overloads each pass their first numbers to the next shorter one, so the
    /// bytes follow the order of the parameters.
    /// </summary>
    void Begin(FightRecord kind, int a)
    {
        Begin(kind);
        Put(a);
    }

    void Begin(FightRecord kind, int a, int b)
    {
        Begin(kind, a);
        Put(b);
    }

    void Begin(FightRecord kind, int a, int b, int c)
    {
        Begin(kind, a, b);
        Put(c);
    }

    void Begin(FightRecord kind, int a, int b, int c, int d)
    {
        Begin(kind, a, b, c);
        Put(d);
    }

    // Small numbers of either sign take one byte: the sign moves to the lowest bit, then seven bits per byte.
    void Put(int value)
    {
        // The second shift gives 0 or −1, so a negative number has its bits flipped: 3 becomes 6
        // and −3 becomes 5. One byte thus covers −64 to 63. The type is unsigned so that the
        // shifts below bring in zeros and the loop ends.
        var rest = (uint)(value << 1 ^ value >> 31);
        while (rest >= 0x80)
        {
            // The high bit says that more bytes follow: 100 becomes 200, written as 0xC8 and then
            // 0x01.
            _buffer[_length++] = (byte)(rest | 0x80);
            rest >>= 7;
        }
        _buffer[_length++] = (byte)rest;
    }
}
