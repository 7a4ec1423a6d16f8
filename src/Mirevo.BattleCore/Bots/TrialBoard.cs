namespace Mirevo.BattleCore;

/// <summary>
/// A line-up in a computer player's mind. Pieces come and go one by one, so that trying another one costs next to nothing.
/// </summary>
sealed class TrialBoard(BoardJudge judge)
{
    /// <summary>Copies by hero.</summary>
    int[] copies = new int[64];

    // By synergy: different heroes that belong to it, and what all its pieces are worth.
    readonly int[] members = new int[judge.Synergies];
    readonly long[] strengths = new long[judge.Synergies];

    long strength;
    long ownShares;
    int share = 1000;

    /// <summary>How good the pieces are together.</summary>
    public long Value => strength * share + ownShares;

    public void Set(ReadOnlySpan<JudgedPiece> pieces)
    {
        Array.Clear(copies);
        Array.Clear(members);
        Array.Clear(strengths);
        (strength, ownShares, share) = (0, 0, 1000);
        foreach (var piece in pieces)
            Add(piece);
    }

    public void Add(JudgedPiece piece)
    {
        if (piece.Hero >= copies.Length)
            Array.Resize(ref copies, piece.Hero * 2);
        // Copies of one hero count once for synergies.
        Change(piece, copies[piece.Hero]++ == 0 ? 1 : 0, piece.Value);
    }

    public void Remove(JudgedPiece piece)
    {
        Change(piece, --copies[piece.Hero] == 0 ? -1 : 0, -piece.Value);
    }

    /// <summary>Puts a piece in another one's place.</summary>
    public void Swap(JudgedPiece piece, JudgedPiece other)
    {
        Remove(piece);
        Add(other);
    }

    void Change(JudgedPiece piece, int member, int value)
    {
        strength += value;
        Change(piece.First, member, value);
        Change(piece.Second, member, value);
        Change(piece.Third, member, value);
    }

    void Change(int synergy, int member, int value)
    {
        if (synergy == members.Length - 1)
            return;
        var before = members[synergy];
        ownShares -= strengths[synergy] * judge.OwnShare(synergy, before);
        share += judge.TeamShare(synergy, before + member) - judge.TeamShare(synergy, before);
        members[synergy] += member;
        strengths[synergy] += value;
        ownShares += strengths[synergy] * judge.OwnShare(synergy, before + member);
    }
}
