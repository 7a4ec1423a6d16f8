/*
 * Decodes the bytes that FightLog wrote and turns each record back into a call on a sink. The
 * constructor reads the header, plays all records into a FightLogCheck and then returns to the
 * first record, so a damaged log throws there and not in the middle of a viewing. After that, each
 * call of Advance hands the caller's sink the records up to the next StepEnds. Play chooses the
 * sink method by the kind byte, and Take decodes the numbers; both move the one shared position
 * forward.
 */
namespace Mirevo.BattleCore;

/// <summary>Plays a fight log step by step. The whole log is checked before the first step, so playing never fails half-way.</summary>
public sealed class FightLogReader
{
    readonly byte[] _log;
    /// <summary>
    /// Position of the first record, just after the header, whose length varies with its numbers.
    /// </summary>
    readonly int _start;
    int _position;

    /// <exception cref="InvalidDataException">The log is cut off, of another format, or names what is not there.</exception>
    public FightLogReader(ReadOnlySpan<byte> bytes)
    {
        _log = bytes.ToArray();
        var format = Take();
        // Tested before anything else is read, as the meaning of the later bytes depends on it.
        if (format != FightLog.Format)
            throw new InvalidDataException($"The fight log has format {format}; this program reads format {FightLog.Format}.");
        // C# evaluates arguments from left to right, so these calls take the numbers in the order
        // in which Finish put them. Play and TakeAttributes rely on the same rule.
        Header = new FightHeader(Take(), Take(), Take(), Take(), Take(), Take());
        _start = _position;

        var check = new FightLogCheck();
        while (_position < _log.Length)
            Play(check);
        check.End(Header);
        _position = _start;
    }

    public FightHeader Header { get; }

    /// <summary>Plays exactly one step; true once the last one has been played.</summary>
    public bool Advance(IFightSink sink)
    {
        // The test for the end must come first, as Play reads the kind byte without one. Once the
        // log is used up, a further call plays nothing and returns true again.
        while (_position < _log.Length && Play(sink) != FightRecord.StepEnds)
        {
        }
        return _position == _log.Length;
    }

    /// <summary>Back to the first step.</summary>
    public void Rewind() => _position = _start;

    FightRecord Play(IFightSink sink)
    {
        // The cast accepts any byte, so a number without a name gets as far as the default case.
        // Such a record cannot be skipped, because no length is stored with it.
        var kind = (FightRecord)_log[_position++];
        switch (kind)
        {
            case FightRecord.StepEnds: sink.StepEnds(); break;
            case FightRecord.UnitAppears: sink.UnitAppears(Take(), new UnitOrigin(Take(), Take(), Take()), Take(), Take()); break;
            case FightRecord.UnitWears: sink.UnitWears(Take(), Take()); break;
            case FightRecord.AttributesChange: sink.AttributesChange(Take(), TakeAttributes()); break;
            case FightRecord.HealthChanges: sink.HealthChanges(Take(), Take(), Take()); break;
            case FightRecord.TargetChosen: sink.TargetChosen(Take(), Take()); break;
            case FightRecord.UnitWalks: sink.UnitWalks(Take(), Take(), Take()); break;
            case FightRecord.UnitLeaps: sink.UnitLeaps(Take(), Take(), Take()); break;
            case FightRecord.UnitRides: sink.UnitRides(Take(), Take(), Take()); break;
            case FightRecord.UnitPushed: sink.UnitPushed(Take(), Take(), Take(), Take()); break;
            case FightRecord.SkillBegins: sink.SkillBegins(Take(), Take(), Take()); break;
            case FightRecord.SkillTakesEffect: sink.SkillTakesEffect(Take(), Take(), Take()); break;
            case FightRecord.SkillCoolsDown: sink.SkillCoolsDown(Take(), Take()); break;
            case FightRecord.SkillInterrupted: sink.SkillInterrupted(Take(), Take()); break;
            case FightRecord.ShotLaunched: sink.ShotLaunched(Take(), Take(), Take(), Take(), Take(), Take()); break;
            case FightRecord.ShotMoves: sink.ShotMoves(Take(), Take(), Take()); break;
            case FightRecord.ShotArrives: sink.ShotArrives(Take()); break;
            case FightRecord.Damaged: sink.Damaged(Take(), TakeDamage()); break;
            case FightRecord.Dodged: sink.Dodged(Take(), Take()); break;
            case FightRecord.LifeStolen: sink.LifeStolen(Take(), Take()); break;
            case FightRecord.ManaEarned: sink.ManaEarned(Take(), Take(), Take()); break;
            case FightRecord.BuffApplied: sink.BuffApplied(Take(), Take(), Take(), Take()); break;
            case FightRecord.BuffRenewed: sink.BuffRenewed(Take(), Take()); break;
            case FightRecord.BuffRemoved: sink.BuffRemoved(Take()); break;
            case FightRecord.UnitDies: sink.UnitDies(Take(), Take(), Take()); break;
            case FightRecord.CreepDies: sink.CreepDies(Take(), Take(), Take(), Take()); break;
            case FightRecord.KillStreak: sink.KillStreak(Take(), Take()); break;
            default: throw new InvalidDataException($"Fight log holds the unknown record {(int)kind} at byte {_position - 1}.");
        }
        return kind;
    }

    UnitAttributes TakeAttributes() =>
        new(Take(), Take(), Take(), Take(), Take(), Take(), Take(), Take(), Take(), Take(), Take(), Take(), Take());

    Damage TakeDamage()
    {
        int source = Take(), summoner = Take(), basis = Take(), actual = Take(), left = Take(), bits = Take();
        // Undoes the packing in FightLog.Damaged: 9 is critical (9 & 1), not from a skill (9 & 2
        // is 0) and of type 2 (9 >> 2).
        return new Damage(source, summoner, basis, actual, left, (bits & 1) != 0, (DamageType)(bits >> 2), (bits & 2) != 0);
    }

    int Take()
    {
        uint value = 0;
        // Shifts 0 to 28 allow five bytes, as many as Put needs for any int. A fifth byte with its
        // high bit still set ends the loop and throws, just as the end of the log does.
        for (var shift = 0; shift < 35; shift += 7)
        {
            if (_position >= _log.Length)
                break;
            var part = _log[_position++];
            value |= (uint)(part & 0x7F) << shift;
            // A clear high bit marks the last byte. 0xC8 0x01 gives 72 + 128 = 200, and half of
            // that is 100. An odd value stands for a negative number: 5 gives 2 ^ −1 = −3.
            if (part < 0x80)
                return (int)(value >> 1) ^ -(int)(value & 1);
        }
        throw new InvalidDataException($"Fight log breaks off inside a number at byte {_position}.");
    }
}
