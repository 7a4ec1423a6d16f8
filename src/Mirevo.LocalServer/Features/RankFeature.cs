namespace Mirevo.LocalServer.Features;

/// <summary>
/// Boards of the best, made of the cast and the accounts of this server. Editions with provinces ask for the board of one by its number,
/// in the place of the country.
/// </summary>
sealed class RankFeature(AccountList accounts, People people, CupBook cups, Tables tables, TimeProvider clock) : Feature
{
    const int Shown = 100;
    const uint StarsOfLevel = 1000;

    /// <summary>The lower half of a number is for clients to order equal ones.</summary>
    const int PointsShift = 16;

    public override void Register(Router router) =>
        router.On<CSReqGetNumRank, CSRspGetNumRank>((account, request, response) =>
        {
            if (CupBook.PlaceIn(account.Save, request) is { } place)
            {
                (response.Type, response.Rank) = (request.Type, (int)place);
                return RESULT.Success;
            }
            var group = CupBook.GroupOf(account.Save, request);
            var pass = tables.CurrentPass(clock)?.Id ?? 0;
            var board = CastList.All.Select(people.Describe).Concat(accounts.All.Select(other => People.Describe(other.Save)))
                .Where(player => request.Country == "" || player.Country == request.Country
                    || player.Province.ToString() == request.Country)
                .Where(player => group?.Contains(player.Id) ?? true)
                .Where(player => request.Type != RANKTYPE.BattleStar || player.Period == pass) // who was away still has an old one
                .Select(
                    player =>
                        (player.Id,
                            Score: request.Type == RANKTYPE.Tournament
                                ? cups.PointsOf(player.Id) << PointsShift : ScoreOf(player, request.Type)))
                .Where(entry => entry.Score > 0 || group != null || request.Type != RANKTYPE.Tournament) // no place without points
                .OrderByDescending(entry => entry.Score).ThenBy(entry => entry.Id, StringComparer.Ordinal)
                .ToList();
            response.Type = request.Type;
            response.Country = request.Country;
            response.ChannelType = request.ChannelType;
            response.Rank = board.FindIndex(entry => entry.Id == account.Id) + 1;
            (response.RankThreshold, response.RankTopCount) = ((uint)board.Count, Shown); // beginners want to know how far it is
            if (!request.SelfRank)
                response.Items.Add(board.Take(Shown)
                    .Select((entry, index) => new CSDTNumRankItem { Id = entry.Id, Number = entry.Score, Rank = index + 1 }));
            return RESULT.Success;
        });

    /// <summary>First places count by mode and for the running season, as in the client.</summary>
    static uint ScoreOf(CSDTPlayerBaseInfo player, RANKTYPE type) => type switch
    {
        RANKTYPE.Mmr => player.MMR,
        RANKTYPE.MmrTeamBattle => player.TMMR,
        RANKTYPE.PlayerLevel => player.Level,
        RANKTYPE.BattleStar => player.PassportLevel * StarsOfLevel + player.Star,
        RANKTYPE.MvpMirevoRank => player.MvpInfos.GetValueOrDefault((uint)PVPMODE.MirevoRank),
        RANKTYPE.MvpNewPlayer => player.MvpInfos.GetValueOrDefault((uint)PVPMODE.NewPlayer),
        RANKTYPE.MvpMelee => player.MvpInfos.GetValueOrDefault((uint)PVPMODE.Melee),
        RANKTYPE.MvpTeamBattle => player.MvpInfos.GetValueOrDefault((uint)PVPMODE.TeamBattle),
        RANKTYPE.MvpTeamBattleRank => player.MvpInfos.GetValueOrDefault((uint)PVPMODE.TeamBattleRank),
        RANKTYPE.MvpMirevo => player.MvpInfos.GetValueOrDefault((uint)PVPMODE.Mirevo),
        _ => 0,
    };
}
