namespace Mirevo.Client.Economy;

/// <summary>The most stars with which the player has ended a match, by piece.</summary>
public class ChessUnlockInfo : Singleton<ChessUnlockInfo>, IPlayerData
{
    const uint MostStars = 3;

    readonly Dictionary<uint, uint> _chessStarDict = [];

    /// <summary>Everybody knows all pieces with one star.</summary>
    public uint GetChessUnlockMaxStar(uint id) => Math.Max(1, _chessStarDict.GetValueOrDefault(id));

    public bool CheckIsUnLock(uint id, uint star) => GetChessUnlockMaxStar(id) >= star;

    public void RaiseChessMaxStar(uint id, uint star) => _chessStarDict[id] = Math.Max(star, _chessStarDict.GetValueOrDefault(id));

    /// <summary>Also takes back what <see cref="RaiseChessMaxStar"/> has given.</summary>
    public void SetChessMaxStar(uint id, uint star) => _chessStarDict[id] = star;

    public void Login(CSRspLogin rspLogin)
    {
        _chessStarDict.Clear();
        foreach (var (piece, star) in rspLogin.Chess)
            RaiseChessMaxStar(piece, star);
    }

    public void Logout() => _chessStarDict.Clear();

    /// <summary>What a match has unlocked is new in the book. Who comes to three stars at once has had two.</summary>
    public void SetChessIdAndStar(CSNtfPvpStatus status)
    {
        var book = ChessCardResManager.Instance;
        foreach (var (piece, reached) in status.UnlockedChess)
        {
            for (var star = GetChessUnlockMaxStar(piece) + 1; star <= Math.Min(reached, MostStars); star++)
                book.SaveMaxStarChess(piece, star);
            RaiseChessMaxStar(piece, reached);
        }
    }
}
