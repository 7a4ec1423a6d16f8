namespace Mirevo.Client.Lobby;

public partial class UIPopupPhoneNumBind
{
    const float LockTime = 5;

    public void SendVerificationCode()
    {
        var number = phoneNumInput.Text;
        if (regetCodeCoolTime > Util.GetSvrUtcTime())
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
        UIScreenLock.Add(CSMsgID.ReqSendVerificationCodeWithCheckRedis, LockTime, bShow: true);
        PhoneNumbers.AskForCode(number, VERIFICATIONCODETYPE.BindPhone, OnCodeSent);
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
        UIScreenLock.Add(CSMsgID.ReqBindPhoneNumber, LockTime, bShow: true);
        var request = new CSReqBindPhoneNumber { Tel = number, Code = codeInput.Text };
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqBindPhoneNumber, request), msg => OnBound(msg, number), autoDiscernError: false);
    }

    void OnCodeSent(CSTcpMsg? msg)
    {
        UIScreenLock.Remove(CSMsgID.ReqSendVerificationCodeWithCheckRedis);
        switch (msg?.Rsp?.ErrCode)
        {
            case null:
                UIPopupTips.ShowLocalized("UserBind_Tip_UnknownFail");
                break;
            case RESULT.Success:
                UIPopupTips.ShowLocalized("PhoneBind_Tip_GetCodeSuccess");
                regetCodeCoolTime = Util.GetSvrUtcTime() + _sendCodeCoolingTime;
                break;
            case RESULT.BindPhoneNumberDailyLimit:
                UIPopupTips.ShowLocalized("PhoneBind_Tip_PhoneReachLimit");
                break;
            case RESULT.PhoneNumberHadBinded:
                UIPopupDialog.Open1(Localization.GetText("Common_Prompt"), Localization.GetText("PhoneBind_Tip_PhoneBindAlready"),
                    Localization.GetText("Common_Ok"), null);
                break;
            case { } other when !UIPopupAccountBind.InnerDealWithErrorCode((int)other):
                UIPopupTips.ShowLocalized("PhoneBind_Tip_GetCodeError");
                break;
        }
    }

    void OnBound(CSTcpMsg? msg, string number)
    {
        UIScreenLock.Remove(CSMsgID.ReqBindPhoneNumber);
        if (msg?.Rsp is not { ErrCode: RESULT.Success })
        {
            UIPopupTips.ShowLocalized(msg?.Rsp == null ? "PhoneBind_Tip_BindUnknownFail" : "PhoneBind_Tip_BindFail");
            return;
        }
        UIPopupTips.ShowLocalized(isPhoneNotBind ? "PhoneBind_Tip_BindSuccess" : "PhoneBind_Tip_ChangeSuccess");
        (SelfPlayerInfo.PhoneNumber, SelfPlayerInfo.BindPhoneNumberTime) = (number, Util.GetSvrUtcTime());
        if (!IsDestroyed)
            Close();
    }
}
