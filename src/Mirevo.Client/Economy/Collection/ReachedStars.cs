namespace Mirevo.Client.Economy;

static class ReachedStars
{
    extension(SelfPlayerInfo)
    {
        public static ChessUnlockInfo ChessUnlockInfo => Economy.ChessUnlockInfo.Instance;
    }
}
