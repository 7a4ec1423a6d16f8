/*
 * Brings the donuts in the bag into line with the balance that the server reports for the
 * platform. After a payment OnPlatformPayResult calls AskForBalance, which sends the query;
 * NtfFennicDiamond takes in the balance, books the difference and ends the purchase.
 */
namespace Mirevo.Client.Economy;

/// <summary>A publishing platform keeps the donuts itself. The server asks it for their number, and tells the client.</summary>
public partial class PayManager
{
    /// <summary>The platform says that the player has more donuts than before.</summary>
    public readonly Signal<List<AwardConsumeHandler.AppendAward>> DonutsCameDlg = new();

    const string FirstBag = "__FIRST_LUCKYBAG_PAY";

    static void TellUnknown() =>
        UIPopupDialog.Open1(null, Localization.GetText("Pay_Vostk_UnknownResult", true), Localization.GetText("Common_Ok", true), null);

    void AskForBalance(PayResult result, string paramStr)
    {
        // Only a failure asks for nothing. A cancelled or unknown payment still has the balance
        // checked, but without the parameters that come with a success.
        if (!OrskParam.IsOrskChannel || result == PayResult.Fail)
            return;
        if (result == PayResult.Unknown)
            TellUnknown();
        var request = new CSReqQueryDiamondBalance { Charge = true };
        if (result == PayResult.Success)
            request.Params.Add(PlatformBridge.ParaseAuthParam(paramStr));
        Hall.Ask(request, quiet: true);
        if (result == PayResult.Success && PayInfo is { } purchase)
            Hall.Ask(new CSReqQuorrEvent { QuorrType = QUORRTYPE.Charge, QuorrParamList = { purchase.Row.Id, purchase.Price } },
                quiet: true);
    }

    [CsTcpMsgCallback(CSMsgID.NtfFennicDiamond)]
    void NtfFennicDiamond(CSNtfFennicDiamond balance)
    {
        // Reads PayInfo, so it runs before End finishes the purchase.
        Unblock();
        // The balance is a total, not an addition. With 500 reported and 440 in the bag, 60 are
        // added and announced; with 530 in the bag, 30 are consumed silently.
        var change = (int)balance.Diamond - BagDataMgr.Instance.GetGoodsCountByType(ITEMTYPE.Diamond);
        var donuts = CfgDataMgr.Instance.GetItemIdByType(ITEMTYPE.Diamond);
        if (change < 0)
            AwardConsumeHandler.Consume(new Consume { Id = donuts, Count = (uint)-change });
        else if (change > 0)
        {
            DonutsCameDlg.Invoke(AwardConsumeHandler.AddAward([new Award { Id = donuts, Count = (uint)change }]));
            PromoteLuckyBag();
        }
        BagDataMgr.Instance.NotifyDataChange();
        End();
    }

    /// <summary>The first purchase on a device earns a bag to share.</summary>
    static void PromoteLuckyBag()
    {
        // The mark is kept per user, so each account on the device has its own first purchase.
        var key = FirstBag + SelfPlayerInfo.UserId;
        if (!OrskParam.IsOrskChannel || !OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ActivityLuckyBagr) || Prefs.GetInt(key) != 0)
            return;
        UIHallLuckyBag.PromoteFirstPay();
        Prefs.SetInt(key, 1);
        Prefs.Save();
    }
}
