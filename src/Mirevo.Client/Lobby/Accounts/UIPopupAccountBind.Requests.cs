namespace Mirevo.Client.Lobby;

/// <summary>Requests to the server. Only a successful answer leads to the next step.</summary>
public partial class UIPopupAccountBind
{
    /// <summary>Shows a message for errors about codes and old players.</summary>
    /// <returns>False for any other error.</returns>
    public static bool InnerDealWithErrorCode(int errorCode)
    {
        var key = (RESULT)errorCode switch
        {
            RESULT.OldPlayerNotFound => "UserBind_Tip_NoFindUser",
            RESULT.VerificationCodeNotMatch => "UserBind_Tip_CodeError",
            RESULT.NotOldPlayer => "PhoneBind_Tip_NotOldPlayer",
            RESULT.HadBindPlayer => "PhoneBind_Tip_HadBindPlayer",
            RESULT.OldPlayerHadBind => "PhoneBind_Tip_OldPlayerHadBind",
            RESULT.BindOldPlayerTimeout => "PhoneBind_Tip_BindOldPlayerTimeout",
            RESULT.OldPlayerIsNew => "PhoneBind_Tip_OldPlayerIsNew",
            RESULT.VerificationCodeSendCooling => "UserBind_Tip_CodeCooling",
            RESULT.PhoneNumberIllegal => "UserBind_Tip_Illegal",
            RESULT.BindPhoneCooling => "UserBind_Tip_PhoneCooling",
            RESULT.OldPlayerIsYourself => "UserBind_Tip_YourSelf",
            RESULT.VerificationCodeIsNil => "UserBind_Tip_CodeIsNull",
            _ => null,
        };
        if (key != null)
            UIPopupTips.ShowLocalized(key);
        return key != null;
    }

    public void OnClickPhoneNumBtn()
    {
        if (_regetCodeCoolTime > Util.GetSvrUtcTime())
            UIPopupTips.ShowLocalized("UserBind_Tip_CDing");
        else if (PhoneNumbers.CheckPhoneNumAvaliable(phoneInput.Text))
            PhoneNumbers.AskForCode(phoneInput.Text, VERIFICATIONCODETYPE.GetOldPlayer, () =>
            {
                UIPopupTips.ShowLocalized("PhoneBind_Tip_GetCodeSuccess");
                _regetCodeCoolTime = Util.GetSvrUtcTime() + _sendCodeCoolingTime;
            }, static reply => Refuse(reply.ErrCode, "PhoneBind_Tip_GetCodeError"));
    }

    public void OnClickCodeBtn()
    {
        if (codeInput.Text == "")
        {
            UIPopupTips.ShowLocalized("PhoneBind_Tip_InputRightCode");
            return;
        }
        Hall.Ask(new CSReqGetOldPlayer { Tel = phoneInput.Text, Code = codeInput.Text },
            refused: static reply => Refuse(reply.ErrCode, "UserBind_Tip_UnknownFail"), ended: msg =>
            {
                if (msg?.Rsp.ErrCode != RESULT.Success || IsDestroyed)
                    return;
                SetServerInfo(msg);
                _eType = BINDUITYPE.VIEW_BindUser;
                UpdateUI();
            });
    }

    public void OnClickBindBtn()
    {
        if (_eType == BINDUITYPE.VIEW_BindUser)
        {
            _eType = BINDUITYPE.VIEW_Affirm;
            UpdateUI();
        }
        else if (_eType == BINDUITYPE.VIEW_Affirm && input.Text != Confirmation && input.Text != Localization.GetText("Common_Sure"))
            UIPopupTips.ShowLocalized("UserBind_Tip_Error");
        else if (_eType == BINDUITYPE.VIEW_Affirm)
            Bind();
    }

    void Bind() => Hall.Ask(new CSReqBindOldPlayer { Id = _chooseRole, Tel = phoneInput.Text, Code = codeInput.Text },
        static () => UIPopupDialog.Open1(Localization.GetText("Common_Prompt"), Localization.GetText("UserBind_Tip_Explain_5"),
            Localization.GetText("UserBind_Tip_AgainLogin"),
            static _ =>
                OnlineState.ProcessLogout(platformLogout: true, needForceToLogoutState: false, needSdkLogout: false, autoRelogin: false)),
        refused: static reply => Refuse(reply.ErrCode, "PhoneBind_Tip_BindUnknownFail"));

    /// <param name="unknown">Key of the message for errors that the player can't fix.</param>
    static void Refuse(RESULT reason, string unknown)
    {
        if (!InnerDealWithErrorCode((int)reason))
            UIPopupTips.ShowLocalized(unknown);
    }
}
