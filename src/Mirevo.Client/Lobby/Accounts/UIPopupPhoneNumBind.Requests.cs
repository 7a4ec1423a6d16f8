namespace Mirevo.Client.Lobby;

public partial class UIPopupPhoneNumBind
{
    public void SendVerificationCode()
    {
        var number = phoneNumInput.Text;
        if (_regetCodeCoolTime > Util.GetSvrUtcTime())
        {
            UIPopupTips.ShowLocalized("UserBind_Tip_CDing");
            return;
        }
        if (!PhoneNumbers.CheckPhoneNumAvaliable(number))
            return;
        if (!isPhoneNotBind && number == SelfPlayerInfo.PhoneNumber)
        {
            UIPopupTips.ShowLocalized("PhoneBind_Tip_InputPhoneNoChange");
            return;
        }
        PhoneNumbers.AskForCode(number, VERIFICATIONCODETYPE.BindPhone, () =>
        {
            UIPopupTips.ShowLocalized("PhoneBind_Tip_GetCodeSuccess");
            _regetCodeCoolTime = Util.GetSvrUtcTime() + _sendCodeCoolingTime;
        }, RefuseCode);
    }

    public void BindPhoneNumber()
    {
        var number = phoneNumInput.Text;
        if (!PhoneNumbers.CheckPhoneNumAvaliable(number))
            return;
        if (codeInput.Text == "")
        {
            UIPopupTips.ShowLocalized("PhoneBind_InputCode");
            return;
        }
        Hall.Ask(new CSReqBindPhoneNumber { Tel = number, Code = codeInput.Text }, () => OnBound(number),
            refused: static _ => UIPopupTips.ShowLocalized("PhoneBind_Tip_BindFail"));
    }

    static void RefuseCode(CSRspBody reply)
    {
        var reason = reply.ErrCode;
        if (reason == RESULT.BindPhoneNumberDailyLimit)
            UIPopupTips.ShowLocalized("PhoneBind_Tip_PhoneReachLimit");
        else if (reason == RESULT.PhoneNumberHadBinded)
            UIPopupDialog.Open1(Localization.GetText("Common_Prompt"), Localization.GetText("PhoneBind_Tip_PhoneBindAlready"),
                Localization.GetText("Common_Ok"), null);
        else if (!UIPopupAccountBind.InnerDealWithErrorCode((int)reason))
            UIPopupTips.ShowLocalized("PhoneBind_Tip_GetCodeError");
    }

    void OnBound(string number)
    {
        UIPopupTips.ShowLocalized(isPhoneNotBind ? "PhoneBind_Tip_BindSuccess" : "PhoneBind_Tip_ChangeSuccess");
        (SelfPlayerInfo.PhoneNumber, SelfPlayerInfo.BindPhoneNumberTime) = (number, Util.GetSvrUtcTime());
        if (!IsDestroyed)
            Close();
    }
}
