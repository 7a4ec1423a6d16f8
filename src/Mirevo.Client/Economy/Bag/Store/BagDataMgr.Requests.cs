using Google.Protobuf;

namespace Mirevo.Client.Economy;

/// <summary>All requests of the bag lock the screen until the answer comes.</summary>
public partial class BagDataMgr
{
    /// <param name="succeeded">Called only if the server agrees.</param>
    /// <param name="callback">Always called, after that; with null if no answer came.</param>
    /// <param name="tellError">The link shows the reason of a refusal.</param>
    static void Ask(CSMsgID id, IMessage request, Action<CSRspBody> succeeded, CSTcpMsg.Callback? callback, bool tellError = false, bool canRepeat = false)
    {
        UIScreenLock.Add(id, LongestWait, true);
        HallConnector.SendMsg(new CSTcpMsg(id, request), msg =>
        {
            UIScreenLock.Remove(id);
            if (msg == null)
                UIPopupTips.ShowTimeOut();
            else if (msg.Rsp.ErrCode == RESULT.Success)
                succeeded(msg.Rsp);
            callback?.Invoke(msg);
        }, canRepeat, autoDiscernError: tellError);
    }

    static void TellDone(ITEMTYPE type, string key) => UIPopupTips.Show($"{GoodsData.TypeName(type)} {Localization.GetText(key, true)}");
}
