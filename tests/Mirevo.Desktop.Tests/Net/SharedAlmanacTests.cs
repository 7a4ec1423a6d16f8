namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public sealed class SharedAlmanacTests : IDisposable
{
    public void Dispose() => ConfigManagerProcessor.ReleaseAllConfig();

    /// <summary>The month's gifts for sharing can be taken without another login.</summary>
    [Fact]
    public void ASharedAlmanacCountsAtOnceAndOncePerDay()
    {
        using var game = new OnlineGame(withConfig: true);
        ConfigManagerProcessor.LoadAllConfig();
        game.EnterLobby();
        for (var times = 0; times < 2; times++)
        {
            ShareMgr.Instance.SendShareRewardRequest(eShareCommonType.Almanac);
            game.Until(() => CSignIn.GetCSDTSignData() is { ShareCount: 1 });
        }
        Assert.False(SelfPlayerInfo.ShareRewardIsGet((int)DailyShareType.Calendar));
    }
}
