namespace Mirevo.Client.Lobby;

/// <summary>The code with which the player invites others. Nobody looking over the shoulder sees it by chance.</summary>
public partial class UIHallPlayerDetails
{
    const string ShownKey = "VoravuduInviteCode", Hidden = "********";

    [Authored] Node _invitationObj;
    [Authored] Text _invitationNumberTxt;

    static bool CanLook => AccountProfile.GetProfileInt(ShownKey, 0) > 0;

    public void OnLooKClick()
    {
        AccountProfile.SetProfileInt(ShownKey, CanLook ? 0 : 1);
        ShowInviteCode();
    }

    public static void OnBtnCopyCode()
    {
        Utility.CopyStringToClipboard(SelfPlayerInfo.voravuduInviteCode);
        UIPopupTips.ShowLocalized("MainPlayer_CodeCopied");
    }

    /// <summary>Friends may still hold the old one, so only when the player wants it.</summary>
    public void OnResetClick()
    {
        if (SelfPlayerInfo.resetInviteCodeCD > Util.GetSvrUtcTime())
            UIPopupTips.Show(Localization.GetText("MainPlayer_CodeLater",
                Util.MomentText(Util.GetSvrDateTime(SelfPlayerInfo.resetInviteCodeCD))));
        else
            UIPopupDialog.Confirm(Localization.GetText("MainPlayer_CodeNew"), RenewCode);
    }

    void RenewCode() => Hall.Ask<CSRspInviteCodeReset>(new CSReqInviteCodeReset(), renewed =>
    {
        (SelfPlayerInfo.voravuduInviteCode, SelfPlayerInfo.resetInviteCodeCD) = (renewed.VoravuduInviteCode, renewed.ResetCD);
        if (!IsDestroyed)
            ShowInviteCode();
    });

    void ShowInviteCode()
    {
        var code = SelfPlayerInfo.voravuduInviteCode;
        _invitationObj.SetActive(isManPlayer && !string.IsNullOrEmpty(code));
        _invitationNumberTxt.Content = CanLook ? code ?? "" : Hidden;
    }
}
