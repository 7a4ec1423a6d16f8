namespace Mirevo.Client.Social;

public partial class EmailDataMgr
{
    const float LongestWait = 8;

    /// <param name="id">0 collects everything.</param>
    public void ReqCanGetEmailAward(ulong id)
    {
        if (!CheckEmailCanGet())
        {
            UIPopupTips.ShowLocalized("HallEmailNoeGet");
            return;
        }
        UIScreenLock.Add(CSMsgID.ReqGetMailAward, LongestWait, true);
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqGetMailAward, new CSReqGetMailAward { Id = id }), msg =>
        {
            UIScreenLock.Remove(CSMsgID.ReqGetMailAward);
            if (msg == null)
                UIPopupTips.ShowTimeOut();
            else if (msg.Rsp is { ErrCode: RESULT.Success, GetMailAward: { } got })
                TakeAwards(got);
            else
                UIPopupTips.ShowLocalized("HallEmailMessage_0");
        });
    }

    public void ReqReadEmail(ulong id) => HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqReadMail, new CSReqReadMail { Id = id }), msg =>
    {
        if (msg?.Rsp.ErrCode != RESULT.Success)
            return;
        if (GetEmailDataById(id) is { } mail)
            mail.IsRead = true;
        DataRedEmailChangeDlg.Invoke(id);
    });

    /// <summary>Answers a mail that asks for permission to change the account.</summary>
    /// <param name="answered">Gets whether the server has taken the answer; not called without one.</param>
    public void ReqDealWebMail(ulong id, WEBRESULT result, Action<bool>? answered) =>
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqDealWebMail, new CSReqDealWebMail { Id = id, Result = result }), msg =>
        {
            if (msg == null)
                return;
            var isTaken = msg.Rsp.ErrCode == RESULT.Success;
            answered?.Invoke(isTaken);
            if (!isTaken)
                return;
            if (GetEmailDataById(id) is { } mail)
            {
                mail.IsRead = true;
                if (result == WEBRESULT.Ok)
                    AwardConsumeHandler.Consume(mail.ExtData?.Items);
            }
            DataRedEmailChangeDlg.Invoke(id);
            UpdatePlatformStateChangeDlg.Invoke();
            UIPopupTips.ShowLocalized("Email_Confirmation_WindowContent_1");
        }, autoDiscernError: true);

    void TakeAwards(CSRspGetMailAward got)
    {
        var isPass = got.Awards.Any(award => CfgDataMgr.Instance.GetItemType(award.Id) is ITEMTYPE.BattleStar or ITEMTYPE.AdvancedPassport);
        UIPopupAward.Show(AwardConsumeHandler.AddAward(got.Awards), bShowFunc: !isPass);
        foreach (var mail in _mails)
            if (got.Id == mail.Id || got.Id == 0 && HasAwards(mail))
                mail.IsGetAward = mail.IsRead = true;
        if (got.Id == 0)
            DataGetAllEamilChangeDlg.Invoke();
        else
            DataGetEmailChangeDlg.Invoke(got.Id);
    }
}
