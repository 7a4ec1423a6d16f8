namespace Mirevo.Client.Tests.Platform;

[Collection(nameof(Game))]
public sealed class PlayTimeTests : BridgeFixture
{
    [Theory]
    [InlineData("huawei", "1", 21, 59, false)]
    [InlineData("huawei", "1", 22, 0, true)]
    [InlineData("huawei", "1", 7, 59, true)]
    [InlineData("huawei", "1", 8, 0, false)]
    [InlineData("huawei", "0", 23, 0, false)]
    [InlineData("sv", "1", 23, 0, false)]
    public void YoungPlayersDontPlayAtNight(string channel, string adult, int hour, int minute, bool isSentToBed)
    {
        Host["doGetDownloadChannelId"] = channel;
        SetClock(hour, minute);
        Say("OnPlayInfo", $$"""{"adult":"{{adult}}","playDur":"0"}""");
        Content.Game.Run(2);
        Assert.Equal(isSentToBed, UIPopupDialog.IsVisable);
        if (!isSentToBed)
            return;
        UIPopupDialog.Close(ButtonType.Ok);
        Assert.Single(Host.Of("forceExit"));
    }

    [Theory]
    [InlineData("89", false)]
    [InlineData("90", true)]
    [InlineData("many", false)]
    public void TheDayHasItsLimit(string minutes, bool isOver)
    {
        Host["doGetDownloadChannelId"] = "huawei";
        SetClock(12, 0);
        Say("OnPlayInfo", $$"""{"adult":"1","playDur":"{{minutes}}"}""");
        Assert.Equal(isOver, UIPopupDialog.IsVisable);
    }

    [Fact]
    public void PlayInfoIsAskedForEveryQuarterOfAnHour()
    {
        _ = Bridge;
        Content.Game.Run(3);
        Assert.Single(Host.Of("getPlayInfo"));
        Content.Game.Run(1, 899);
        Assert.Single(Host.Of("getPlayInfo"));
        Content.Game.Run(1, 1);
        Assert.Equal(2, Host.Of("getPlayInfo").Count);
    }

    public override void Dispose()
    {
        Util.Clock = TimeProvider.System;
        base.Dispose();
    }

    /// <summary>Stands still, in a place without summer time.</summary>
    static void SetClock(int hour, int minute)
    {
        Util.Clock = new FakeClock(new(2026, 3, 4, hour, minute, 0, TimeSpan.Zero));
        Util.SetSvrUtcTime(Util.Clock.GetUtcNow().ToUnixTimeSeconds());
    }
}
