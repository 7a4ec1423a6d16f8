using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.Client.Economy;

/// <summary>Shops that issue receipts: the server checks them before it delivers. A receipt is kept until the server has it, and never logged.</summary>
public partial class PayManager
{
    const float ReceiptLockTime = 30;

    string _receipt = "";

    void OnPaymentDone(PayResult result, string receipt)
    {
        if (result == PayResult.Unknown)
            UIPopupDialog.Open1(null, Localization.GetText("Pay_Vostk_UnknownResult", true), Localization.GetText("Common_Ok", true), null);
        if (result != PayResult.Success)
            return;
        UIScreenLock.Add(LockKey, ReceiptLockTime, true);
        _receipt = receipt;
        Report(receipt);
    }

    /// <summary>What couldn't be sent goes out after the next login. Shops repeat what was never delivered when asked.</summary>
    void OnLogin(CSTcpMsg? msg)
    {
        if (_receipt != "")
            Report(_receipt);
        else if (Platform.NeedVerifyReceipt && IsOnline)
            Platform.CheckPaymentState();
    }

    void Report(string receipt)
    {
        if (!IsOnline || Read(receipt) is not { } parts)
            return;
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
            default:
                (request.Signature, request.Response) = (Text(parts, "dataSignature"), Text(parts, "purchaseData"));
                parts = Read(request.Response) ?? parts;
                break;
        }
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqReportPayResponse, request), msg => TakeVerdict(msg, channel, parts, receipt), canRepeat: true);
    }

    void TakeVerdict(CSTcpMsg? msg, CHANELTYPE channel, JsonObject purchase, string receipt)
    {
        UIScreenLock.Remove(LockKey);
        if (msg?.Rsp is not { ErrCode: RESULT.Success, ReportPayResponse: { } verdict })
        {
            UIPopupTips.ShowLocalized("Pay_PayUnknown");
            return;
        }
        if (verdict.Result != PAYRESULT.Success)
        {
            UIPopupTips.ShowLocalized("Pay_NeedRelogin");
            UnfinishPays.Add(Text(purchase, "productId"));
            return;
        }
        if (_receipt == receipt)
            _receipt = "";
        var (order, token) = channel switch
        {
            CHANELTYPE.IosPay or CHANELTYPE.VietnamIosBattle => (verdict.Info, ""),
            CHANELTYPE.SumsangPay => (Text(purchase, "orderId"), ""),
            CHANELTYPE.CafeBazaar => (Text(purchase, "productId"), Text(purchase, "purchaseToken")),
            _ => (Text(purchase, "orderId"), Text(purchase, "purchaseToken")),
        };
        if (order != "")
            Platform.ConsumePurechase(order, token);
    }

    static string Text(JsonObject parts, string name) => parts[name]?.ToString() ?? "";

    /// <returns>Null for one that was cut off, which is useless.</returns>
    static JsonObject? Read(string json)
    {
        try
        {
            return JsonNode.Parse(json) as JsonObject;
        }
        catch (JsonException)
        {
            Log.Error("The shop sent a receipt that can't be read. The purchase stays open, and the shop will repeat it after the next login.");
            return null;
        }
    }
}
