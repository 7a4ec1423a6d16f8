using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>One client of a match: what it was told last, and what it must hear next.</summary>
sealed unsafe class MatchViewer(Func<int, bool> sees) : IDisposable
{
    // Clients count running times on by themselves; once a second they are put right.
    static readonly int timesEvery = MatchClock.StepsOf(1000);

    readonly WireWriter writer = new();
    NativeGame* told = NewGame();
    int number;
    int sinceTimes;
    bool joined;
    bool connected = true;

    /// <summary>Whether the client has asked for the match and can be told.</summary>
    public bool Listens => joined && connected;

    public int DamagedMessages { get; set; }

    /// <summary>The next report begins from nothing, for a client that knows nothing.</summary>
    public void Join()
    {
        joined = true;
        number = 0;
        NativeTypes.game.Clear(told);
    }

    /// <summary>What was sent to a lost connection is lost, so a returning client gets everything again.</summary>
    public void SetConnected(bool value)
    {
        if (value && !connected && joined) Join();
        connected = value;
    }

    /// <summary>What changed since the last report; null when nothing did.</summary>
    public byte[]? Report(MatchRules rules)
    {
        var now = NewGame();
        GameRecord.Write(rules, sees, now);
        if (number > 0 && ++sinceTimes < timesEvery && SamePhase(told, now)) GameRecord.KeepTimes(told, now);
        else sinceTimes = 0;

        writer.Put((byte)ServerMessageKind.State);
        writer.Put(number);
        var changed = Patch.Write(writer, NativeTypes.game, (byte*)told, (byte*)now);
        if (!changed) writer.Put(0);
        NativeTypes.game.Delete(told);
        told = now;
        if (!changed && rules.Happenings.Count == 0)
        {
            writer.Clear();
            return null;
        }

        number++;
        foreach (var happening in rules.Happenings) Write(happening);
        return writer.Finish();
    }

    public void Dispose()
    {
        NativeTypes.game.Delete(told);
        told = null;
    }

    static NativeGame* NewGame() => (NativeGame*)NativeTypes.game.New();

    static bool SamePhase(NativeGame* a, NativeGame* b) =>
        a->phase == b->phase && a->current_round == b->current_round && a->suspend == b->suspend && a->round_time == b->round_time;

    void Write(in Happening happening)
    {
        writer.Put((byte)happening.Kind);
        writer.Put(happening.Player);
        writer.Put(happening.A);
        writer.Put(happening.B);
    }
}
