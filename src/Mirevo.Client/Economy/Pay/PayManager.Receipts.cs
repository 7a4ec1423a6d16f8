/*
 * Passes receipts from the shop to the server and tells the shop once a purchase is used up.
 * OnPaymentDone stores the receipt in _receipt and calls Report, which picks the fields the
 * channel needs and sends them; TakeVerdict handles the answer. Only an accepted receipt is
 * cleared and consumed at the shop. One that was refused or got no answer stays in _receipt, and
 * OnLogin sends it again. Apart from that, CheckPaymentStateRoutine asks the shop for open
 * purchases at growing intervals.
 */
using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.Client.Economy;

/// <summary>
/// Shops that issue receipts: the server checks them before it delivers. A receipt is kept until the server has it, and never logged.
/// </summary>
public partial class PayManager
{
    /// <summary>Seconds until the shop is asked for forgotten purchases. Each pause is twice as long as the one before.</summary>
    const float PaymentStateInitCheckItvl = 4;

    const float ReceiptLockTime = 30;

    string _receipt = "";
    float _paymentStateCheckItvl = PaymentStateInitCheckItvl;
    Routine? _checking;

    void OnPaymentDone(PayResult result, string receipt)
    {
        if (result == PayResult.Unknown)
            TellUnknown();
        if (result != PayResult.Success)
            return;
        // The lock is set before Report, which takes it off again if the receipt can't be read.
        // Offline, Report returns at once, and the receipt waits in _receipt for OnLogin.
        UIScreenLock.Add(LockKey, ReceiptLockTime, true);
        _receipt = receipt;
        Report(receipt);
    }

    /// <summary>What couldn't be sent goes out after the next login.</summary>
    void OnLogin(CSTcpMsg? msg)
    {
        if (OrskParam.IsOrskChannel && msg?.Rsp is { ErrCode: RESULT.Success, Login.Extra: { } account })
            RegisterPay(account.FennicZoneId.ToString(), release: !account.HalvexTest);
        if (_receipt != "")
            Report(_receipt);
    }

    void OnHallConnectionChange(HallConnector.ConnectionState before, HallConnector.ConnectionState now)
    {
        if (now == HallConnector.ConnectionState.Online && Platform.NeedVerifyReceipt)
            Scheduler.Instance.StartRoutine(CheckPaymentStateRoutine(), ref _checking);
    }

    /// <summary>The shop repeats the receipts of purchases that were paid but never delivered.</summary>
    IEnumerator CheckPaymentStateRoutine()
    {
        while (true)
        {
            yield return Wait.Seconds(_paymentStateCheckItvl);
            // Offline the same pause is repeated. Only a real query doubles it, so the pauses
            // online are 4, 8 and 16 seconds and so on.
            if (!IsOnline)
                continue;
            _paymentStateCheckItvl *= 2;
            Platform.CheckPaymentState();
        }
    }

    void Report(string receipt)
    {
        if (!IsOnline)
            return;
        if (Read(receipt) is not { } parts)
        {
            Log.Error("The shop sent a receipt that can't be read. The purchase stays open, and the shop will send it again.");
            UIScreenLock.Remove(LockKey);
            // Cleared because sending it again after a login would only fail in the same way.
            _receipt = "";
            return;
        }
        var channel = (CHANELTYPE)Platform.GetPayChannelId();
        var request = new CSReqReportPayResponse { ChannelType = channel };
        switch (channel)
        {
            case CHANELTYPE.IosPay or CHANELTYPE.VietnamIosBattle:
                (request.Response, request.Env) = (Text(parts, "content"), Text(parts, "env"));
                break;
            case CHANELTYPE.SumsangPay:
                request.Response = receipt;
                break;
            // Stands after the channels above, so those report their receipts whatever
            // NeedVerifyReceipt says. For the rest, no verification means nothing to send.
            case var _ when !Platform.NeedVerifyReceipt:
                return;
            default:
                (request.Signature, request.Response) = (Text(parts, "dataSignature"), Text(parts, "purchaseData"));
                // purchaseData is itself JSON in a string, and TakeVerdict needs the fields inside
                // it, such as orderId and productId. If it can't be read, the outer object is
                // kept.
                parts = Read(request.Response) ?? parts;
                break;
        }
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqReportPayResponse, request),
            msg => TakeVerdict(msg, channel, parts, receipt), canRepeat: true);
    }

    void TakeVerdict(CSTcpMsg? msg, CHANELTYPE channel, JsonObject purchase, string receipt)
    {
        UIScreenLock.Remove(LockKey);
        // Covers a missing answer, an error code and a success without a verdict. An error code
        // gets its own message, the other two the general one. The receipt is kept in each case.
        if (msg?.Rsp is not { ErrCode: RESULT.Success, ReportPayResponse: { } verdict })
        {
            UIPopupTips.Show(msg?.Rsp.ErrCode is { } code and not RESULT.Success
                ? GameUtil.GetErrorCodeMsg((uint)code) : Localization.GetText("Pay_PayUnknown", true));
            return;
        }
        if (verdict.Result != PAYRESULT.Success)
        {
            UIPopupTips.Show(GetPayResponseErrorInfo(Text(purchase, "developerPayload")));
            // The product counts as unfinished until Unblock removes it after a delivery or a new
            // balance.
            if (Text(purchase, "productId") is { Length: > 0 } product)
                UnfinishPays.Add(product);
            return;
        }
        // Another receipt may have been stored while this one was under way, and that one must not
        // be lost.
        if (_receipt == receipt)
            _receipt = "";
        // What identifies a purchase to the shop depends on the channel: the server's Info, the
        // order id or the product id. An empty one means that nothing is consumed.
        var (order, token) = channel switch
        {
            CHANELTYPE.IosPay or CHANELTYPE.VietnamIosBattle => (verdict.Info, ""),
            CHANELTYPE.SumsangPay => (verdict.Info == "" ? "" : Text(purchase, "orderId"), ""),
            CHANELTYPE.CafeBazaar => (Text(purchase, "productId"), Text(purchase, "purchaseToken")),
            _ => (Text(purchase, "orderId"), Text(purchase, "purchaseToken")),
        };
        if (order != "")
            Platform.ConsumePurechase(order, token);
    }

    /// <summary>A purchase belongs to the servers on which it began.</summary>
    /// <param name="payload">Its first letter names them.</param>
    static string GetPayResponseErrorInfo(string payload)
    {
        var reason = Localization.GetText("Pay_NeedRelogin", true);
        if (payload == "")
            return reason;
        // A payload "Y12" gives 2 and so the text Region_Servername_2; any letter but M, Y and O
        // gives 5.
        var servers = payload[0] switch { 'M' => 1, 'Y' => 2, 'O' => 3, _ => 5 };
        return $"{reason}[{Localization.GetText($"Region_Servername_{servers}", true)}]";
    }

    static string Text(JsonObject parts, string name) => parts[name]?.ToString() ?? "";

    /// <returns>Null for one that was cut off, which is useless.</returns>
    static JsonObject? Read(string json)
    {
        try
        {
            // A property that occurs twice raises a JsonException and counts as unreadable, so it
            // is never unclear which value was meant. JSON that isn't an object gives null through
            // the cast.
            return JsonNode.Parse(json, documentOptions: new JsonDocumentOptions { AllowDuplicateProperties = false }) as JsonObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
