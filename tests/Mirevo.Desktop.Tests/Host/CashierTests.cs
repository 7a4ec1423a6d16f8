using System.Text.Json.Nodes;

namespace Mirevo.Desktop.Tests.Host;

/// <summary>Purchases from the order to the delivery, with the server that this program runs.</summary>
[Collection(nameof(Game))]
public sealed class CashierTests : HostFixture
{
    readonly GameServer _server;
    readonly BareClient _client;
    Cashier _cashier = null!;
    JsonObject _order = null!;

    public CashierTests()
    {
        _server = new(null, Folders, _ => { });
        _client = new(int.Parse(_server.Address.Split(':')[1]));
        _client.Login("anna", _server.RunToken);
    }

    [Fact]
    public void APaidPurchaseIsDelivered()
    {
        Begin("maker", goods: 1);
        _cashier.Pay(_order);
        Assert.Equal([$"onPaySuccess {_order["app_order_id"]}"], Heard());
        WaitForDelivery();

        _cashier.Pay(_order);
        Assert.StartsWith("onPayFailed", Assert.Single(Heard()));
    }

    [Fact]
    public void AReceiptIsHandedOutUntilItIsUsed()
    {
        Begin("store", goods: 201);
        _cashier.Pay(_order);
        var receipt = JsonNode.Parse(Heard()[1].Split(' ', 2)[1])!;
        Restart();
        Begin("store", goods: 201);
        Call("doCheckPaymentState");
        Assert.Equal((string?)receipt["purchaseData"], (string?)JsonNode.Parse(Assert.Single(Heard()).Split(' ', 2)[1])!["purchaseData"]);

        var report = new CSReqReportPayResponse { Response = $"{receipt["purchaseData"]}", Signature = $"{receipt["dataSignature"]}" };
        Assert.Equal(PAYRESULT.Success,
            _client.Ask(CSMsgID.ReqReportPayResponse, new() { ReportPayResponse = report }).ReportPayResponse.Result);
        WaitForDelivery();
        Call("doConsumePurechase",
            new JsonObject { ["token"] = (string?)JsonNode.Parse(report.Response)!["purchaseToken"], ["order_id"] = "" }.ToJsonString());
        Call("doCheckPaymentState");
        Assert.Empty(Heard());
    }

    public override void Dispose()
    {
        _client.Dispose();
        _server.Dispose();
        base.Dispose();
    }

    /// <summary>The first news after the login come before it. Silence fails after a while.</summary>
    void WaitForDelivery()
    {
        while (_client.Next().Id != CSMsgID.NtfPay)
        {
        }
    }

    void Begin(string edition, uint goods)
    {
        _cashier = new(Host, Edition.Load(edition), Folders, _server, (_, asked) => _order = asked);
        var id = _client.Ask(CSMsgID.ReqApplyOrderId, new() { ApplyOrderId = new() { GoodsId = goods } }).ApplyOrderId.OrderId;
        Call("doPay", new JsonObject { ["app_order_id"] = id, ["product_id"] = $"{goods}" }.ToJsonString());
    }
}
