namespace Mirevo.Client.Tests.Economy;

[Collection(nameof(Game))]
public class StarterPackageTests
{
    const uint Knight = 111, Supply = 113;

    /// <summary>After the smaller package only its supplement is offered, and nothing after that.</summary>
    [Fact]
    public void EachIsBoughtOnce()
    {
        using var lobby = new LobbyGame(edition: "orsk");
        lobby.Host.Answers[HostCalls.doGetPayChannelId] = _ => (int)CHANELTYPE.Parlo;
        new EventSamples().All["UIHallActivity.Knight"]();
        lobby.Run(1);
        var page = UIHallActivity.Instance.Node.GetBelow<UIHallFirstCharge>()!;
        var price = page.Price.Content;
        page.Node.GetAllBelow<PackageTab>().Last().Choose();
        Assert.NotEqual(price, page.Price.Content);
        Deliver(Knight);
        Assert.Equal((false, Localization.GetText("Event_Knight_3")), (page.Tabs.ActiveSelf, page.Headline.Content));
        Deliver(Supply);
        Assert.Null(ActivityManager.Instance.GetFromAT(ActivityType.FirstCharge));

        void Deliver(uint package)
        {
            SelfPlayerInfo.PayHistoryDic[package] = 1;
            PayManager.Instance.OnPaySuccess.Invoke();
            lobby.Run(1);
        }
    }
}
