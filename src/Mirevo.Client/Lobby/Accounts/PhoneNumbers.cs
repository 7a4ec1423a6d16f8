using System.Text.RegularExpressions;

namespace Mirevo.Client.Lobby;

/// <summary>Shared by both popups that ask for a phone number.</summary>
static class PhoneNumbers
{
    const int PHONE_NUM_LENGHT = 11;

    /// <summary>Checks a phone number, and shows a message if it is invalid.</summary>
    public static bool CheckPhoneNumAvaliable(string phoneNum)
    {
        var isLong = phoneNum.Length >= PHONE_NUM_LENGHT;
        if (isLong && IsMobilePhone(phoneNum))
            return true;
        UIPopupTips.ShowLocalized(isLong ? "PhoneBind_Tip_InputRightPhone" : "PhoneBind_Tip_Input11Phone");
        return false;
    }

    public static bool IsMobilePhone(string input) => Regex.IsMatch(input, GlobalConfig.Instance.PhoneNumberRegex);

    /// <summary>Shows the time until another code can be requested; hides the label if that is possible now.</summary>
    public static void ShowWait(Text label, long until)
    {
        var wait = until - Util.GetSvrUtcTime();
        label.Node.SetActive(wait > 0);
        if (wait > 0)
            label.Content = Localization.GetText("PhoneBind_GetCodeCool", Util.GetTimeRemain(wait));
    }

    /// <summary>The server sends a message with a code to the phone.</summary>
    public static void AskForCode(string phone, VERIFICATIONCODETYPE type, Action sent, Action<CSRspBody> refused) =>
        Hall.Ask(new CSReqSendVerificationCodeWithCheckRedis { Tel = phone, Type = type }, sent, refused);
}
