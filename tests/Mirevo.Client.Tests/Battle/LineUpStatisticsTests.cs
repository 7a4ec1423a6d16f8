/*
 * Checks the custom events FormationRecommendManager sends to the host: a second browse stays
 * silent until Clear, while a favourite carries its ids and count.
 */
namespace Mirevo.Client.Tests.Battle;

[Collection(nameof(Game))]
public sealed class LineUpStatisticsTests : BridgeFixture
{
    [Fact]
    public void LookingAtLineUpsCountsOncePerLoginAndEachMarkCounts()
    {
        var advice = FormationRecommendManager.Instance;
        advice.ReqLineupBrowse();
        advice.ReqLineupBrowse();
        advice.Clear();
        advice.ReqLineupBrowse();
        advice.ReqLineupFavouriteByCollect("2", "official_7", 3);

        var sent = Host.Of("addCustomEvent");
        // The text between the first pair of quotes is the event's name.
        Assert.Equal(["lineupBrowse", "lineupBrowse", "lineupFavourite"], sent.Select(report => report.Split('"')[1]));
        Assert.Contains("\"actId\",\"2\",\"lineupId\",\"official_7\",\"lineupCount\",\"3\"", sent[^1]);
    }
}
