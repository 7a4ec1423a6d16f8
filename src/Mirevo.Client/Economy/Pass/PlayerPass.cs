/*
 * Adds pass level, period and stars to PlayerInfo: for the player himself they are read from
 * BattlePassportMgr at each access, for others from the SentPass in their info.
 */
namespace Mirevo.Client.Economy;

public static class PlayerPass
{
    static BattlePassportMgr Own => BattlePassportMgr.Instance;

    extension(PlayerInfo player)
    {
        public uint PassportLv => SelfPlayerInfo.IsSelf(player.UserId) ? Own.CurLv : player.SentPass.Level;

        public uint PassportPeriod => SelfPlayerInfo.IsSelf(player.UserId) ? Own.Period : player.SentPass.Period;

        /// <summary>All stars earned since the pass started.</summary>
        public uint PassportStar => SelfPlayerInfo.IsSelf(player.UserId)
            ? Own.GetPassportStarByLv(Own.CurLv, 0, true)
            : Own.GetPassportStarByLv(player.SentPass.Level, player.SentPass.Star, false);
    }
}
