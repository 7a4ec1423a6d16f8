namespace Mirevo.BattleCore;

/// <summary>
/// A line-up in a computer player's mind. Pieces come and go one by one, so that trying another one costs next to nothing.
/// </summary>
sealed class TrialBoard(BoardJudge judge)
{
    /// <summary>Copies by hero.</summary>
    int[] _copies = new int[64];

    // By synergy: different heroes that belong to it, and what all its pieces are worth.
    readonly int[] _members = new int[judge.Synergies];
    readonly long[] _strengths = new long[judge.Synergies];

    long _strength;
    long _ownShares;
    int _share = 1000;

    /// <summary>How good the pieces are together.</summary>
    public long Value => _strength * _share + _ownShares;

    public void Set(ReadOnlySpan<JudgedPiece> pieces)
    {
        Array.Clear(_copies);
        Array.Clear(_members);
        Array.Clear(_strengths);
        (_strength, _ownShares, _share) = (0, 0, 1000);
        foreach (var piece in pieces)
            Add(piece);
    }

    public void Add(JudgedPiece piece)
    {
        if (piece.Hero >= _copies.Length)
            Array.Resize(ref _copies, piece.Hero * 2);
        // Copies of one hero count once for synergies.
        Change(piece, _copies[piece.Hero]++ == 0 ? 1 : 0, piece.Value);
    }

    public void Remove(JudgedPiece piece)
    {
        Change(piece, --_copies[piece.Hero] == 0 ? -1 : 0, -piece.Value);
    }

    /// <summary>Puts a piece in another one's place.</summary>
    public void Swap(JudgedPiece piece, JudgedPiece other)
    {
        Remove(piece);
        Add(other);
    }

    void Change(JudgedPiece piece, int member, int value)
    {
        _strength += value;
        Change(piece.First, member, value);
        Change(piece.Second, member, value);
        Change(piece.Third, member, value);
    }

    void Change(int synergy, int member, int value)
    {
        if (synergy == _members.Length - 1)
            return;
        var before = _members[synergy];
        _ownShares -= _strengths[synergy] * judge.OwnShare(synergy, before);
        _share += judge.TeamShare(synergy, before + member) - judge.TeamShare(synergy, before);
        _members[synergy] += member;
        _strengths[synergy] += value;
        _ownShares += _strengths[synergy] * judge.OwnShare(synergy, before + member);
    }
}
