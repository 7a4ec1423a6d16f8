using System.Text.Json.Nodes;

namespace Mirevo.Client.Tests.Platform;

[Collection(nameof(Game))]
public sealed class PaymentTests : BridgeFixture
{
    readonly List<string> _heard = [];

    [Fact]
    public void EachPurchaseEndsOnce()
    {
        Buy();
        Say("onPayFailed", "no card");
        Say("onPayCancel", "");
        Buy();
        Say("onUlmaraPayCallback", "2&order");
        Buy();
        Say("onUlmaraPayCallback", "what&order");
        Buy();
        Say("onPaymentSuccess", "receipt");
        Assert.Equal(["Fail no card", "Cancel 2&order", "4 what&order", "receipt receipt"], _heard);
    }

    [Fact]
    public void PurchaseNamesAllItsPartsEvenTheMissingOnes()
    {
        Buy();
        var order = JsonNode.Parse((string)JsonNode.Parse($"[{Host.Of("doPay")[0]}]")![0]!)!.AsObject();
        Assert.Equal(
            "zone_id goods_token_url app_order_id order_time amount notify_url product_id product_name product_cnt channel_cfg user_name user_id "
            + "channel_uid pay_info ext offerId pf", string.Join(' ', order.Select(part => part.Key)));
        Assert.All(order, part => Assert.NotNull(part.Value));
    }

    [Theory]
    [InlineData(23, true)]
    [InlineData(59, true)]
    [InlineData(28, false)]
    [InlineData(1, false)]
    public void SomeShopsGiveReceipts(int channel, bool gives)
    {
        Host.Answers["doGetPayChannelId"] = _ => channel;
        Assert.Equal((gives, gives), (Bridge.NeedQuerySkus, Bridge.NeedVerifyReceipt));
        Assert.Equal(channel == 28, Bridge.CheckDistinguishCurrency((Msg.CHANELTYPE)channel));
    }

    void Buy() => Bridge.Pay(null, "order", null, "0.99", "7", null, null, null, null, null, null, false,
        (result, text) => _heard.Add($"{result} {text}"), (_, receipt) => _heard.Add($"receipt {receipt}"), null, null);
}
