using Mirevo.LocalServer.Teams;
using Msg;

namespace Mirevo.LocalServer.Tests;

public class PrizeTests
{
    /// <summary>Nobody wins more from another than he has put in himself.</summary>
    [Theory]
    [InlineData("100 10 10 10 10", "115 15 10 0 0")] // the first wins something from everybody
    [InlineData("10 100 10 10 10", "25 105 10 0 0")]
    [InlineData("10 10 10 100 10", "25 15 10 90 0")] // only ten of the hundred were at stake
    [InlineData("0 0 50", "0 0 50")] // nobody plays against it
    [InlineData("10 10", "14 6")]
    [InlineData("7 7 7", "11 6 4")] // nothing gets lost
    [InlineData("700+500 500+500", "900+700 300+300")]
    [InlineData("0 0", "30 20", 30u, 20u)]
    public void StakesAreSharedByThoseWhoHaveMatchedThem(string staked, string won, params uint[] byPlace)
    {
        var stakes = staked.Split(' ').Select(camp => camp.Split('+').Select(uint.Parse).ToArray()).ToArray();
        var result = stakes.Select((camp, rank) => new CSDTCampData
        {
            Rank = (uint)rank, PlayerStat = { camp.Select((_, player) => new CSDTPvpPlayerStat { Id = $"{rank}{player}" }) },
        }).ToList();
        var prizes = new Prizes(byPlace, stakes.SelectMany((camp, rank) => camp.Select((stake, player) => (Id: $"{rank}{player}", stake)))
            .Where(player => player.stake > 0).ToDictionary(player => player.Id, player => player.stake));
        var shares = prizes.Share(result);
        Assert.Equal(won, string.Join(' ', result.Select(camp => string.Join('+', camp.PlayerStat.Select(player => shares[player.Id])))));
        Assert.Equal(prizes.Total, (uint)shares.Values.Sum(share => share));
    }
}
