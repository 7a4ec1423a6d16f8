/*
 * Passes FriendsDataMgr.Meet the user id of each entry in PlayerList, "" where it is null.
 */
namespace Mirevo.Client.Battle;

static class Competitors
{
    extension(FriendsDataMgr friends)
    {
        /// <inheritdoc cref="FriendsDataMgr.Meet"/>
        public void SetCompetitor() => friends.Meet(BattleLogicHelper.PlayerList.ConvertAll(static player => player.Data.UserId ?? ""));
    }
}
