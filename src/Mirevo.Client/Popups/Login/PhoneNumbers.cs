using System.Text.RegularExpressions;

namespace Mirevo.Client.Popups;

/// <summary>What both popups that ask for a telephone number have in common.</summary>
static class PhoneNumbers
{
    const int PHONE_NUM_LENGHT = 11;

    /// <summary>Tells the player what is wrong with the number.</summary>
    public static bool CheckPhoneNumAvaliable(string phoneNum)
    {
        var isLong = phoneNum.Length >= PHONE_NUM_LENGHT;
        if (isLong && IsMobilePhone(phoneNum))
            return true;
        UIPopupTips.ShowLocalized(isLong ? "PhoneBind_Tip_InputRightPhone" : "PhoneBind_Tip_Input11Phone");
        return false;
    }

    public static bool IsMobilePhone(string input) => Regex.IsMatch(input, GlobalConfig.Instance.PhoneNumberRegex);

    /// <summary>The time until the next code may be asked for; the label is hidden when it may be now.</summary>
    public static void ShowWait(Text label, long until)
    {
        var wait = until - Util.GetSvrUtcTime();
        label.Node.SetActive(wait > 0);
        if (wait > 0)
            label.Content = Localization.GetText("PhoneBind_GetCodeCool", Util.GetTimeRemain(wait));
    }

    /// <param name="callback">Gets null when no answer came.</param>
    public static void AskForCode(string phone, VERIFICATIONCODETYPE type, CSTcpMsg.Callback callback) => HallConnector.SendMsg(
        new CSTcpMsg(CSMsgID.ReqSendVerificationCodeWithCheckRedis, new CSReqSendVerificationCodeWithCheckRedis { Tel = phone, Type = type }),
        callback, autoDiscernError: false);
}
