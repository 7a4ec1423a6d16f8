using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>One client of a match: what it was told last, and what it must hear next.</summary>
sealed unsafe class MatchViewer(Func<int, bool> sees) : IDisposable
{
    readonly WireWriter writer = new();
    NativeGame* told = NewGame();
    int number;
    bool toldRunning;
    bool joined;
    bool connected = true;

    /// <summary>Whether the client has asked for the match and can be told.</summary>
    public bool Listens => joined && connected;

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
        if (value && !connected && joined)
            Join();
        connected = value;
    }

    /// <summary>What changed since the last report; null when nothing did.</summary>
    /// <param name="times">Also tell times that the client counts on by itself.</param>
    /// <param name="isRunning">Whether it shall count.</param>
    public byte[]? Report(MatchRules rules, bool times, bool isRunning)
    {
        var now = NewGame();
        GameRecord.Write(rules, sees, now);
        if (number == 0)
            GameRecord.KeepTheLivingUp(now);
        if (number > 0 && !times && isRunning == toldRunning && SamePhase(told, now))
            GameRecord.KeepTimes(told, now);

        writer.Put((byte)ServerMessageKind.State);
        writer.Put(number);
        writer.Put(isRunning);
        var changed = Patch.Write(writer, NativeTypes.game, (byte*)told, (byte*)now);
        if (!changed)
            writer.Put(0);
        NativeTypes.game.Delete(told);
        told = now;
        if (!changed && isRunning == toldRunning && rules.Happenings.Count == 0)
        {
            writer.Clear();
            return null;
        }

        number++;
        toldRunning = isRunning;
        foreach (var happening in rules.Happenings)
            Write(happening);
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
        writer.Put(happening.Player + 1);
        writer.Put(happening.A);
        writer.Put(happening.B);
    }
}
