/*
 * Carries one purchase from price query to payment. Pay walks through the phases as a routine and
 * waits in each for something that a callback sets: the order name from RspPayRoder, then the end
 * of the Paying phase from OnPlatformPayResult. Watch goes along with it, limits the time per
 * phase and logs in again when the connection is lost. The PaymentInfo they share holds the phase
 * and the order, and PayInfo tells which purchase is current. After a successful payment the
 * purchase stays open until the delivery ends it.
 */
using System.Collections;
using System.Text.Json;

namespace Mirevo.Client.Economy;

/// <summary>The steps of a purchase: prices, connection, order, payment. Every end says why, and leaves the screen free.</summary>
public partial class PayManager
{
    const string LockKey = "Payment";
    const float OrderPatience = 10, PhasePatience = 30, LongFrame = 1;
    const int MostLogins = 2;

    static bool IsOnline => HallConnector.Instance.State == HallConnector.ConnectionState.Online;

    IEnumerator Pay(PaymentInfo purchase)
    {
        // The prices are asked for only while none are known. This wait and the one for the
        // connection have no limit here; Watch is what gives up on them.
        if (Platform.NeedQuerySkus && _skusInfos == null)
        {
            purchase.Phase = PayPhase.QuerySkus;
            Platform.QuerySkus();
            while (_skusInfos == null)
                yield return null;
        }
        Platform.GetPayUnitId();
        purchase.Phase = PayPhase.KeepOnline;
        while (!IsOnline)
            yield return null;
        purchase.Phase = PayPhase.GenerateOrder;
        AskForOrder(purchase);
        // This limit of 10 seconds is shorter than the 30 that Watch allows, so the player gets
        // the message about the order.
        for (var waited = 0f; purchase.OrderName == ""; waited += Time.UnscaledDelta)
        {
            if (waited > OrderPatience)
            {
                End("Pay_GenOrderTimeout");
                yield break;
            }
            yield return null;
        }
        purchase.Phase = PayPhase.Paying;
        Platform.Pay(purchase.GoodsTokenUrl, purchase.OrderName, purchase.OrderTime, purchase.Amount, $"{purchase.Row.Id}",
            purchase.ProductName, $"{purchase.Row.Diamond}",
            purchase.Row.ChannelInfo, purchase.CallbackUrl, purchase.PayInfo, "", purchase.IsBuyItem,
            OnPlatformPayResult, OnPaymentDone, "", "");
        // OnPlatformPayResult changes the phase, whatever the result, and so releases this loop.
        while (purchase.Phase == PayPhase.Paying)
            yield return null;
        purchase.Phase = PayPhase.WaitDeliver;
    }

    /// <summary>No step takes for ever. The time during which the player was away doesn't count.</summary>
    IEnumerator Watch(PaymentInfo purchase)
    {
        var (phase, time, logins) = (purchase.Phase, 0f, 0);
        // Ends as soon as PayInfo holds another purchase or none, so an old watch can't end a
        // newer purchase.
        while (PayInfo == purchase)
        {
            // Each phase gets its full time, but the count of logins goes on through the whole
            // purchase.
            if (purchase.Phase != phase)
                (phase, time) = (purchase.Phase, 0);
            // A frame of a second or longer means the game stood still, perhaps in the background
            // behind the payment window, so it isn't counted. Time offline isn't counted either.
            if (IsOnline && Time.UnscaledDelta < LongFrame)
                time += Time.UnscaledDelta;
            if (time > PhasePatience)
                End(phase == PayPhase.WaitDeliver ? "Pay_TimeOut" : "");
            else if (HallConnector.Instance.State == HallConnector.ConnectionState.Offline)
            {
                // The first two times the connection is found offline a login is tried; the third
                // time ends the purchase.
                if (++logins > MostLogins)
                    End("Pay_NetworkError");
                else
                    HallConnector.Instance.Login(isLogin_Reconnect: true);
            }
            yield return null;
        }
    }

    static void AskForOrder(PaymentInfo purchase)
    {
        var (row, name) = (purchase.Row, $"{purchase.ProductName}*{purchase.ProductName}");
        var request = new CSReqApplyOrderId
        {
            GoodsId = row.Id, ChannelType = (CHANELTYPE)Platform.GetPayChannelId(), HxMBuy = { ["goodsmeta"] = name },
            Data = Platform.GetPaySignData(purchase.OrderTime, purchase.Amount, $"{row.Id}", purchase.ProductName, $"{row.Diamond}",
                row.ChannelInfo, "") ?? "",
        };
        if (request.ChannelType == CHANELTYPE.StrovoAndroid)
            FillStrovo(request.Attach, purchase, name);
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqApplyOrderId, request), null, canRepeat: true);
    }

    static void FillStrovo(IDictionary<string, string> attach, PaymentInfo purchase, string name)
    {
        (attach["goodsmeta"], attach["payitem"], attach["ts"]) = (name, $"{purchase.Row.Id}*{purchase.Amount}*1", purchase.OrderTime);
        // Each pair is the name to send and the name in the login data; only openkey differs,
        // taken from access_token. What the login doesn't have is left out.
        foreach (var (key, source) in new[] { ("openid", "openid"), ("openkey", "access_token"), ("pf", "pf"), ("pfkey", "pfkey") })
            if (Platform.AuthInfoDict is { } login && login.TryGetValue(source, out var value))
                attach[key] = value;
    }

    [CsTcpMsgCallback(CSMsgID.RspApplyOrderId)]
    void RspPayRoder(CSTcpMsg msg)
    {
        // An order for other goods than the current ones is ignored. OrderName is assigned last,
        // because Pay goes on as soon as it isn't empty and then needs the other values.
        if (msg.Rsp is not { ErrCode: RESULT.Success, ApplyOrderId: { } order })
            End("Pay_GenOrderFail");
        else if (PayInfo is { } purchase && purchase.Row.Id == order.GoodsId)
            (purchase.CallbackUrl, purchase.PayInfo, purchase.GoodsTokenUrl, purchase.OrderName) =
                (order.PayCallBackURI, order.Data, order.HxMBuy.TryGetValue("url_params", out var token) ? token : "", order.OrderId);
    }

    void OnPlatformPayResult(PayResult result, string paramStr)
    {
        // Comes first so that every way out of this method leaves the screen unlocked.
        UIScreenLock.Remove(LockKey);
        // Has to run while PayInfo is still set, since it reports the purchase from there; the
        // branches below may end it.
        AskForBalance(result, paramStr);
        if (PayInfo is not { OrderName: not "" } purchase)
        {
            End();
            return;
        }
        // Only a purchase that is still paying moves on, so a repeated result can't throw it back
        // from waiting for delivery.
        if (purchase.Phase == PayPhase.Paying)
            purchase.Phase = PayPhase.PayFinish;
        var report = new Dictionary<string, string> { ["result"] = $"{(int)result}" };
        if (paramStr != "")
            report["msg"] = paramStr;
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqReportOrderInfo,
            new CSReqReportOrderInfo { OrderId = purchase.OrderName, Info = JsonSerializer.Serialize(report) }), null, canRepeat: true);
        // Success has no case: the purchase isn't over until the goods arrive, and NtfDeliver or
        // NtfFennicDiamond ends it.
        switch (result)
        {
            case PayResult.Fail:
                UIPopupTips.Show(Localization.GetText("Pay_PayFail", true) + (paramStr != "" ? $"[{paramStr}]" : ""));
                End();
                break;
            case PayResult.Cancel:
                Platform.FirebaseLogEvent(FirebaseEventNames.PurchaseConsider, "1");
                End("Pay_PayCancel");
                break;
            case PayResult.Unknown:
                End("Pay_PayUnknown");
                break;
        }
    }
}
