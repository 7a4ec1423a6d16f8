using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>One client of a match: what it was told last, and what it must hear next.</summary>
sealed unsafe class MatchViewer(Func<int, bool> sees) : IDisposable
{
    readonly WireWriter _writer = new();
    NativeGame* _told = NewGame();
    int _number;
    bool _toldRunning;
    bool _joined;
    bool _connected = true;

    /// <summary>Whether the client has asked for the match and can be told.</summary>
    public bool Listens => _joined && _connected;

    /// <summary>The next report begins from nothing, for a client that knows nothing.</summary>
    public void Join()
    {
        _joined = true;
        _number = 0;
        NativeTypes.game.Clear(_told);
    }

    /// <summary>What was sent to a lost connection is lost, so a returning client gets everything again.</summary>
    public void SetConnected(bool value)
    {
        if (value && !_connected && _joined)
            Join();
        _connected = value;
    }

    /// <summary>What changed since the last report; null when nothing did.</summary>
    /// <param name="times">Also tell times that the client counts on by itself.</param>
    /// <param name="isRunning">Whether it shall count.</param>
    public byte[]? Report(MatchRules rules, bool times, bool isRunning)
    {
        var now = NewGame();
        GameRecord.Write(rules, sees, now);
        if (_number == 0)
            GameRecord.KeepTheLivingUp(now);
        if (_number > 0 && !times && isRunning == _toldRunning && SamePhase(_told, now))
            GameRecord.KeepTimes(_told, now);

        _writer.Put((byte)ServerMessageKind.State);
        _writer.Put(_number);
        _writer.Put(isRunning);
        var changed = Patch.Write(_writer, NativeTypes.game, (byte*)_told, (byte*)now);
        if (!changed)
            _writer.Put(0);
        NativeTypes.game.Delete(_told);
        _told = now;
        if (!changed && isRunning == _toldRunning && rules.Happenings.Count == 0)
        {
            _writer.Clear();
            return null;
        }

        _number++;
        _toldRunning = isRunning;
        foreach (var happening in rules.Happenings)
            Write(happening);
        return _writer.Finish();
    }

    public void Dispose()
    {
        NativeTypes.game.Delete(_told);
        _told = null;
    }

    static NativeGame* NewGame() => (NativeGame*)NativeTypes.game.New();

    static bool SamePhase(NativeGame* a, NativeGame* b) =>
        a->phase == b->phase && a->current_round == b->current_round && a->suspend == b->suspend && a->round_time == b->round_time;

    void Write(in Happening happening)
    {
        _writer.Put((byte)happening.Kind);
        _writer.Put(happening.Player + 1);
        _writer.Put(happening.A);
        _writer.Put(happening.B);
    }
}
