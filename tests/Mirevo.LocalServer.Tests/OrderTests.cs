using Msg;

namespace Mirevo.LocalServer.Tests;

public class OrderTests
{
    const uint Donuts = 1001;

    [Fact]
    public void APaidOrderIsDeliveredOnce()
    {
        using var server = new ServerFixture(withConfig: true);
        using var client = server.Connect("anna", out var login);
        Assert.Equal(RESULT.Fail, Apply(client, 999999, out _));
        Assert.Equal(RESULT.Success, Apply(client, 2, out var order));
        client.TakeEarly();

        Assert.False(server.Host.ConfirmPayment("another"));
        Assert.True(server.Host.ConfirmPayment(order));
        Assert.False(server.Host.ConfirmPayment(order));
        var (id, news) = client.Next();
        Assert.Equal((CSMsgID.NtfPay, order, 2u), (id, news.Pay.OrderId, news.Pay.GoodsId));
        var bought = Assert.Single(news.Pay.DiamondAwards);

        client.Dispose();
        using var again = server.Connect("anna", out var later);
        Assert.Equal(login.Items.Single(item => item.Id == Donuts).Count + bought.Count,
            later.Items.Single(item => item.Id == Donuts).Count);
        Assert.Equal(1u, later.PayRecord[2]);
        server.Change("anna", static save => Assert.Empty(save.Orders)); // older versions take them all for open
        Assert.False(server.Host.ConfirmPayment(order));
    }

    [Fact]
    public void EachHeapOfDonutsIsDoubleTheFirstTime()
    {
        using var server = new ServerFixture(withConfig: true);
        using var client = server.Connect("anna", out _);
        foreach (var donuts in (uint[])[600, 320, 320])
        {
            Apply(client, 2, out var order);
            Assert.True(server.Host.ConfirmPayment(order));
            Assert.Equal(donuts, Assert.Single(PlayedMatches.WaitFor(client, CSMsgID.NtfPay).Pay.DiamondAwards).Count);
        }
    }

    [Fact]
    public void ReceiptsMustBeSigned()
    {
        using var server = new ServerFixture(withConfig: true);
        using var client = server.Connect("anna", out _);
        Apply(client, 202, out var order);
        client.TakeEarly();
        var receipt = $$"""{"orderId":"{{order}}"}""";

        Assert.Equal(PAYRESULT.Fail, Report(client, receipt, "0000"));
        Assert.Empty(client.TakeEarly());
        using var other = server.Connect("bruno", out _);
        Assert.Equal(PAYRESULT.NoOrderData, Report(other, receipt, server.Host.Sign(receipt)));
        Assert.Equal(PAYRESULT.Success, Report(client, receipt, server.Host.Sign(receipt)));
        Assert.Single(client.TakeEarly(), news => news.Id == CSMsgID.NtfPay);
        Assert.Equal(PAYRESULT.Success, Report(client, receipt, server.Host.Sign(receipt)));
        Assert.Empty(client.TakeEarly());
    }

    /// <summary>A paid pass is there at once, whichever way it was offered. Nobody can pay for a second one.</summary>
    [Theory]
    [InlineData(34, ACTIVITYTYPE.ActivityPassportType2, 1, 1)]
    [InlineData(35, ACTIVITYTYPE.ActivityPassportType3, 2, 6)] // comes with levels
    public void APassCanBePaidFor(uint goods, ACTIVITYTYPE kind, uint type, uint level)
    {
        using var server = new ServerFixture(withConfig: true, allEvents: true);
        using var client = server.Connect("anna", out var login);
        Assert.Contains(login.Passport.BuyPassportActivity, offer => offer.Type == kind);
        Apply(client, goods, out var order);
        Assert.True(server.Host.ConfirmPayment(order));
        Assert.Equal(RESULT.Fail, Apply(client, goods, out _));

        client.Dispose();
        using var again = server.Connect("anna", out var later);
        Assert.Equal((type, level), (Assert.Single(later.Passport.TypeIds), later.Passport.Level));
    }

    /// <summary>Whoever pays gets something for it, also if he has opened many orders, or two for what there is once.</summary>
    [Fact]
    public void NoPaidOrderIsLost()
    {
        const uint Gift = 211, Pass = 34, LargePass = 35;
        using var server = new ServerFixture(withConfig: true, allEvents: true);
        using var client = server.Connect("anna", out var login);
        var orders = ((uint[])[Gift, Gift, Pass, LargePass, .. Enumerable.Repeat(1u, 20)]).Select(goods =>
        {
            Assert.Equal(RESULT.Success, Apply(client, goods, out var order));
            return order;
        }).ToList();
        client.TakeEarly();
        var delivered = orders.Take(4).Select(order =>
        {
            var receipt = $$"""{"orderId":"{{order}}"}""";
            Assert.Equal(PAYRESULT.Success, Report(client, receipt, server.Host.Sign(receipt)));
            return PlayedMatches.WaitFor(client, CSMsgID.NtfPay).Pay;
        }).ToList();
        Assert.Equal([0, 121, 0, 680], delivered.Select(static news => news.DiamondAwards.Sum(static award => (int)award.Count)));

        using var again = server.Connect("anna", out var later);
        Assert.Equal([1u], later.Passport.TypeIds);
        Assert.Equal(801u, later.Items.Single(item => item.Id == Donuts).Count - login.Items.Single(item => item.Id == Donuts).Count);
        var unknown = $$"""{"orderId":"{{login.Id}}-0"}""";
        Assert.Equal(PAYRESULT.NoOrderData, Report(again, unknown, server.Host.Sign(unknown)));
    }

    /// <summary>Two windows may both offer a starter package. At the next login the client knows that it is gone.</summary>
    [Fact]
    public void AStarterPackageIsPaidForOnce()
    {
        const uint Knight = 111;
        using var server = new ServerFixture(withConfig: true);
        using var client = server.Connect("anna", out _);
        Assert.Equal(RESULT.Success, Apply(client, Knight, out var order));
        Assert.True(server.Host.ConfirmPayment(order));
        Assert.Equal(RESULT.Fail, Apply(client, Knight, out _));
        using var again = server.Connect("anna", out var later);
        Assert.Equal([Knight], later.FirstCharge.Keys);
    }

    static RESULT Apply(BareClient client, uint goods, out string order)
    {
        var answer = client.Ask(CSMsgID.ReqApplyOrderId, new() { ApplyOrderId = new() { GoodsId = goods } });
        order = answer.ApplyOrderId?.OrderId ?? "";
        return answer.ErrCode;
    }

    static PAYRESULT Report(BareClient client, string receipt, string signature) =>
        client.Ask(CSMsgID.ReqReportPayResponse,
            new() { ReportPayResponse = new() { Response = receipt, Signature = signature } }).ReportPayResponse.Result;
}
