using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Google.Protobuf.Collections;
using Mirevo.LocalServer.Events;

namespace Mirevo.LocalServer.Features;

/// <summary>
/// Orders for what costs real money. Nobody pays here: the program around the server says in memory that an order is paid, or signs a
/// receipt. What a client claims delivers nothing.
/// </summary>
sealed class OrderFeature(Tables tables, AccountList accounts, PassRules passes, GroupBuy groupBuy) : Feature
{
    /// <summary>Shops may take days to say that one is paid. Older ones were given up.</summary>
    const int KnownOrders = 200;

    /// <summary>Never leaves this process.</summary>
    readonly byte[] _signingKey = RandomNumberGenerator.GetBytes(32);

    /// <summary>Inside the change of the account that has got what was paid.</summary>
    public event Action<Account>? Delivered;

    public override void Register(Router router)
    {
        router.On<CSReqApplyOrderId, CSRspApplyOrderId>(Begin);
        router.On<CSReqReportOrderInfo, CSRspReportOrderInfo>((_, _, _) => RESULT.Success);
        router.On<CSReqReportPayResponse, CSRspReportPayResponse>(TakeReceipt);
        router.On<CSReqQueryDiamondBalance, CSRspQueryDiamondBalance>((account, _, _) =>
        {
            account.Notify(CSMsgID.NtfFennicDiamond, new CSNtfFennicDiamond { Diamond = account.Save.CountOf(NewPlayer.Donuts) });
            return RESULT.Success;
        });
    }

    public override void FillLogin(Account account, CSRspLogin login)
    {
        login.PayRecord.Add(account.Save.Paid);
        foreach (var goods in tables.Charges.Datas.Where(goods => goods.Type == CHARGETYPE.ChargeFirst && HasPaid(account, goods)))
            login.FirstCharge[goods.Id] = account.Save.Paid[goods.Id];
    }

    /// <returns>False for an order that nobody has open.</returns>
    public bool Confirm(string orderId) =>
        accounts.All.FirstOrDefault(account => Find(account.Save, orderId) is { IsDelivered: false }) is { } account
        && account.Change(() => Deliver(account, orderId)) == RESULT.Success;

    public string Sign(string text) => Convert.ToHexString(HMACSHA256.HashData(_signingKey, Encoding.UTF8.GetBytes(text)));

    static bool HasPaid(Account account, ChargeData goods) => account.Save.Paid.ContainsKey(goods.Id);

    static string OwnerMark(Account account) => account.Id + "-";

    static OpenOrder? Find(LocalSave save, string orderId) =>
        save.Orders.Concat(save.DeliveredOrders).FirstOrDefault(order => order.Id == orderId);

    RESULT Begin(Account account, CSReqApplyOrderId request, CSRspApplyOrderId response)
    {
        if (tables.Charges.Datas.FirstOrDefault(row => row.Id == request.GoodsId) is not { } goods || !MayHave(account, goods))
            return RESULT.Fail;
        var order = new OpenOrder { Id = OwnerMark(account) + RandomNumberGenerator.GetHexString(24), GoodsId = request.GoodsId };
        Keep(account.Save.Orders, order);
        (response.OrderId, response.GoodsId) = (order.Id, order.GoodsId);
        return RESULT.Success;
    }

    static void Keep(RepeatedField<OpenOrder> orders, OpenOrder latest)
    {
        if (orders.Count == KnownOrders)
            orders.RemoveAt(0);
        orders.Add(latest);
    }

    /// <summary>Some things are sold once, a few times or for a while.</summary>
    bool MayHave(Account account, ChargeData goods) =>
        (TypeOfPass(goods) == 0 || PassOf(account.Save, goods) != null) && groupBuy.Sells(account, goods) && goods.Type switch
        {
            CHARGETYPE.ChargeFirst or CHARGETYPE.ChargeGift => !HasPaid(account, goods),
            CHARGETYPE.ChargeMall => account.Save.Bought.GetValueOrDefault(FlashSale.OfferOf(goods)) < FlashSale.MostForMoney,
            _ => true,
        };

    RESULT TakeReceipt(Account account, CSReqReportPayResponse request, CSRspReportPayResponse response)
    {
        var isReal = CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(request.Signature),
            Encoding.UTF8.GetBytes(Sign(request.Response)));
        if (!isReal)
        {
            response.Result = PAYRESULT.Fail;
            return RESULT.Success;
        }
        var orderId = OrderOf(request.Response) ?? "";
        if (Find(account.Save, orderId) is not { } order)
            response.Result = PAYRESULT.NoOrderData; // the shop keeps it for whoever paid
        else if (!order.IsDelivered && Deliver(account, orderId) != RESULT.Success)
            response.Result = PAYRESULT.Fail;
        // One that was delivered before counts as good: the client repeats receipts until it hears so.
        return RESULT.Success;
    }

    RESULT Deliver(Account account, string orderId)
    {
        var save = account.Save;
        var order = Find(save, orderId)!;
        if (tables.Charges.Datas.FirstOrDefault(row => row.Id == order.GoodsId) is not { } goods)
            return RESULT.Fail;
        order.IsDelivered = true;
        save.Orders.Remove(order); // older versions of the game would deliver it again
        Keep(save.DeliveredOrders, order);
        var result = Deliver(account, order, goods);
        Delivered?.Invoke(account);
        return result;
    }

    RESULT Deliver(Account account, OpenOrder order, ChargeData goods)
    {
        var save = account.Save;
        if (!MayHave(account, goods))
            return DeliverWorth(account, order, goods);
        var extra = goods.Add != 0 && !save.Paid.ContainsKey(goods.Id) ? goods.Diamond : goods.ExtraDiamond; // the first time it is double
        save.Paid[goods.Id] = save.Paid.GetValueOrDefault(goods.Id) + 1;
        if (goods.Type == CHARGETYPE.ChargeMall)
            save.Bought[FlashSale.OfferOf(goods)] = save.Bought.GetValueOrDefault(FlashSale.OfferOf(goods)) + 1;
        var news = new CSNtfPay { OrderId = order.Id, GoodsId = goods.Id };
        if (PassOf(save, goods) is { } pass)
            return DeliverPass(account, pass, news);
        if (goods.Type != CHARGETYPE.ChargeGroupbuy) // such packages are collected
            news.GivenAwards.Add(goods.Awards);
        save.PaidDonuts += goods.Diamond;
        if (goods.Diamond + extra is > 0 and var donuts)
            news.DiamondAwards.Add(new Award { Id = NewPlayer.Donuts, Count = donuts });
        save.Give(news.DiamondAwards.Concat(news.GivenAwards));
        account.Notify(CSMsgID.NtfPay, news);
        return RESULT.Success;
    }

    /// <summary>
    /// Two orders were open for something that the player can have once, or he has got it elsewhere before the shop said that it is paid.
    /// Then the money buys donuts.
    /// </summary>
    RESULT DeliverWorth(Account account, OpenOrder order, ChargeData goods)
    {
        var save = account.Save;
        save.Paid[goods.Id] = save.Paid.GetValueOrDefault(goods.Id) + 1;
        if (goods.Type == CHARGETYPE.ChargeGroupbuy)
            save.Taken[goods.Id] = save.Taken.GetValueOrDefault(goods.Id) + 1; // there is nothing to collect
        var worth = new Award { Id = NewPlayer.Donuts, Count = WorthOf(goods) };
        save.PaidDonuts += worth.Count;
        save.Give([worth]);
        account.Notify(CSMsgID.NtfPay, new CSNtfPay { OrderId = order.Id, GoodsId = goods.Id, DiamondAwards = { worth } });
        return RESULT.Success;
    }

    /// <summary>At the rate of the largest heap of donuts that costs no more.</summary>
    uint WorthOf(ChargeData goods)
    {
        var heaps = tables.Charges.Datas.Where(row => row.Type == CHARGETYPE.ChargeCommon && row.ChannelType == goods.ChannelType)
            .OrderBy(static row => row.Price).ToList();
        return (heaps.LastOrDefault(row => row.Price <= goods.Price) ?? heaps.FirstOrDefault()) is { Price: > 0 } heap
            ? (uint)(((ulong)goods.Price * heap.Diamond + heap.Price - 1) / heap.Price) : 0;
    }

    /// <returns>0 for other goods.</returns>
    uint TypeOfPass(ChargeData goods) => goods.Awards is [var card, ..] ? tables.Prop(card.Id)?.PassportTypeId ?? 0 : 0;

    /// <returns>Null for other goods, and if the player has a paid pass already or none is running.</returns>
    PassportData? PassOf(LocalSave save, ChargeData goods) => TypeOfPass(goods) is not 0 and var type
        && save.Passport is { Period: not 0, TypeIds.Count: 0 } pass
            ? tables.Passports.Datas.FirstOrDefault(row => row.TypeId == type && row.Period == pass.Period) : null;

    RESULT DeliverPass(Account account, PassportData offer, CSNtfPay news)
    {
        news.PassportAwards.Add(offer.Awards);
        account.Save.Give(offer.Awards);
        var hasRisen = passes.Own(account.Save.Passport, offer);
        account.Notify(CSMsgID.NtfPay, news);
        if (hasRisen)
            account.Notify(CSMsgID.NtfUpgradeBattleStage,
                new CSNtfUpgradeBattleStage { Level = account.Save.Passport.Level, BattleStar = account.Save.Passport.Star });
        return RESULT.Success;
    }

    static string? OrderOf(string receipt)
    {
        try
        {
            return (string?)JsonNode.Parse(receipt)?["orderId"];
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException)
        {
            return null;
        }
    }
}
