using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json.Nodes;

namespace Mirevo.Desktop;

/// <summary>
/// Replaces the payment of real shops. Nothing is charged: the player chooses the result. Purchases are delivered by the
/// server, which is notified in memory and never through the client.
/// </summary>
sealed class Cashier
{
    /// <summary>Channels whose shops issue receipts, which the server checks before delivery.</summary>
    static readonly int[] _receiptChannels = [12, 23, 45, 53, 59, 60];

    readonly DesktopHost _host;
    readonly Edition _edition;
    readonly GameServer _server;
    readonly StoredFile<List<TestPurchase>> _unfinished;
    readonly PbResListHolder<ChargeInfo, ChargeData> _charges = new("Config/resbin/chargeinfo.bin");

    /// <param name="ask">Shows the cashier's page.</param>
    public Cashier(DesktopHost host, Edition edition, HostFolders folders, GameServer server, Action<Cashier, JsonObject> ask)
    {
        (_host, _edition, _server) = (host, edition, server);
        _unfinished = new(Path.Combine(folders.Host, "purchases.json"));

        host.On(HostCalls.doGetPayChannelId, () => edition.PayChannel);
        host.On(HostCalls.doGetPayUnitId, () => host.Post("onGetPayUnitId", edition.Country));
        host.On(HostCalls.doRegistpay, (string zoneId, bool release) => { });
        host.On(HostCalls.doGetPaySignData, (string json) => "");
        host.On(HostCalls.doPay, (string json) => ask(this, Read(json)));
        host.On(HostCalls.doQuerySkus, (string productIds) => host.Post("onQuerySkusDone", Prices(productIds)));
        host.On(HostCalls.doCheckPaymentState, () => _unfinished.Value.ForEach(HandOut));
        host.On(HostCalls.doConsumePurechase, (string json) => Consume(Read(json)));
    }

    public void Pay(JsonObject order)
    {
        var id = Part(order, "app_order_id");
        if (!_receiptChannels.Contains(_edition.PayChannel))
        {
            if (_server.ConfirmPayment(id))
                _host.Post("onPaySuccess", id);
            else
                _host.Post("onPayFailed", Localization.GetText("Host_NoOrders"));
            return;
        }
        var purchase =
            new TestPurchase { OrderId = id, ProductId = Part(order, "channel_cfg"), Token = RandomNumberGenerator.GetHexString(32) };
        _unfinished.Value.Add(purchase);
        _unfinished.Save();
        _host.Post("onPaySuccess", id);
        HandOut(purchase);
    }

    public void Cancel() => _host.Post("onPayCancel", "");

    public void Fail() => _host.Post("onPayFailed", "");

    public void LeaveOpen() => _host.Post("onPayUnknown", "");

    static JsonObject Read(string json) => JsonNode.Parse(json)!.AsObject();

    static string Part(JsonObject order, string name) => $"{order[name]}";

    /// <summary>Sends a receipt in the shop's format: the purchase as a signed text.</summary>
    void HandOut(TestPurchase purchase)
    {
        var data = new JsonObject
        {
            ["productId"] = purchase.ProductId, ["orderId"] = purchase.OrderId, ["purchaseToken"] = purchase.Token,
        }.ToJsonString();
        _host.Post("onPaymentSuccess", new JsonObject { ["dataSignature"] = _server.Sign(data), ["purchaseData"] = data }.ToJsonString());
    }

    void Consume(JsonObject finished)
    {
        _unfinished.Value.RemoveAll(purchase => purchase.Token == Part(finished, "token") || purchase.OrderId == Part(finished, "order_id"));
        _unfinished.Save();
    }

    /// <summary>Prices as plain numbers, so that nobody takes them for real ones.</summary>
    string Prices(string productIds)
    {
        var prices = new JsonObject();
        foreach (var id in productIds.Split(';', StringSplitOptions.RemoveEmptyEntries))
            if (_charges.Datas.FirstOrDefault(row => row.ChannelInfo == id) is { } row)
                prices[id] = string.Create(CultureInfo.InvariantCulture, $"TEST {row.Price / 100f:0.00}");
        return prices.ToJsonString();
    }
}
