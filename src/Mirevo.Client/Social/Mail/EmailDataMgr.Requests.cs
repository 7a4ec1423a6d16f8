namespace Mirevo.Client.Social;

public partial class EmailDataMgr
{
    /// <param name="id">0 collects everything.</param>
    public void ReqCanGetEmailAward(ulong id)
    {
        if (!CheckEmailCanGet())
        {
            UIPopupTips.ShowLocalized("HallEmailNoeGet");
            return;
        }
        Hall.Ask<CSRspGetMailAward>(new CSReqGetMailAward { Id = id }, TakeAwards,
            refused: _ => UIPopupTips.ShowLocalized("HallEmailMessage_0"));
    }

    public void ReqReadEmail(ulong id) => Hall.Ask(new CSReqReadMail { Id = id }, () =>
    {
        if (GetEmailDataById(id) is { } mail)
            mail.IsRead = true;
        DataRedEmailChangeDlg.Invoke(id);
    }, quiet: true);

    /// <summary>Answers a mail that asks for permission to change the account.</summary>
    /// <param name="answered">Gets whether the server has taken the answer; not called without one.</param>
    public void ReqDealWebMail(ulong id, WEBRESULT result, Action<bool>? answered) =>
        Hall.Ask(new CSReqDealWebMail { Id = id, Result = result }, () =>
        {
            answered?.Invoke(true); // whoever hears of it below looks for the answer
            if (GetEmailDataById(id) is { } mail)
            {
                mail.IsRead = true;
                if (result == WEBRESULT.Ok)
                    AwardConsumeHandler.Consume(mail.ExtData?.Items);
            }
            DataRedEmailChangeDlg.Invoke(id);
            UpdatePlatformStateChangeDlg.Invoke();
            UIPopupTips.ShowLocalized("Email_Confirmation_WindowContent_1");
        }, ended: answer =>
    {
        if (answer != null && answer.Rsp.ErrCode != RESULT.Success)
            answered?.Invoke(false);
    });

    void TakeAwards(CSRspGetMailAward got)
    {
        var isPass = got.Awards.Any(award => CfgDataMgr.Instance.GetItemType(award.Id) is ITEMTYPE.BattleStar or ITEMTYPE.AdvancedPassport);
        AwardConsumeHandler.Give(got.Awards, bShowFunc: !isPass);
        foreach (var mail in _mails)
            if (got.Id == mail.Id || got.Id == 0 && HasAwards(mail))
                mail.IsGetAward = mail.IsRead = true;
        if (got.Id == 0)
            DataGetAllEamilChangeDlg.Invoke();
        else
            DataGetEmailChangeDlg.Invoke(got.Id);
    }
}
