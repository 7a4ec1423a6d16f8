namespace Mirevo.LocalServer.Features;

/// <summary>
/// Boards of the best, made of the cast and the accounts of this server. Editions with provinces ask for the board of one by its number,
/// in the place of the country.
/// </summary>
sealed class RankFeature(AccountList accounts, People people) : Feature
{
    const int Shown = 100;

    public override void Register(Router router) => router.On<CSReqGetNumRank, CSRspGetNumRank>(CSMsgID.ReqGetNumRank, (account, request, response) =>
    {
        var board = CastList.All.Select(people.Describe).Concat(accounts.All.Select(other => People.Describe(other.Save)))
            .Where(player => request.Country == "" || player.Country == request.Country || player.Province.ToString() == request.Country)
            .Select(player => (player.Id, Score: ScoreOf(player, request.Type)))
            .OrderByDescending(entry => entry.Score).ThenBy(entry => entry.Id, StringComparer.Ordinal)
            .ToList();
        response.Type = request.Type;
        response.Country = request.Country;
        response.ChannelType = request.ChannelType;
        response.Rank = board.FindIndex(entry => entry.Id == account.Id) + 1;
        response.RankThreshold = response.RankTopCount = Shown;
        if (!request.SelfRank)
            response.Items.Add(board.Take(Shown).Select((entry, index) => new CSDTNumRankItem { Id = entry.Id, Number = entry.Score, Rank = index + 1 }));
        return RESULT.Success;
    });

    uint ScoreOf(CSDTPlayerBaseInfo player, RANKTYPE type) => type switch
    {
        RANKTYPE.Mmr => player.MMR,
        RANKTYPE.MmrTeamBattle => player.TMMR,
        RANKTYPE.PlayerLevel => player.Level,
        RANKTYPE.BattleStar or RANKTYPE.Tournament => 0,
        _ => people.StatsOf(player.Id).MvpCnt,
    };
}
