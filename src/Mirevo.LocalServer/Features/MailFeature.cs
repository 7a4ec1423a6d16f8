namespace Mirevo.LocalServer.Features;

/// <summary>The mailbox. Goods leave a mail once.</summary>
sealed class MailFeature(PassRules pass) : Feature
{
    public override void Register(Router router)
    {
        router.On<CSReqReadMail, CSRspReadMail>((account, request, response) =>
        {
            if (Find(account, request.Id) is not { } mail)
                return RESULT.Fail;
            mail.IsRead = true;
            response.Id = request.Id;
            return RESULT.Success;
        });
        router.On<CSReqGetMailAward, CSRspGetMailAward>(TakeAwards);
        router.On<CSReqDealWebMail, CSRspDealWebMail>((_, _, _) => RESULT.Fail);
    }

    public override void AfterLogin(Account account)
    {
        if (account.Save.Mails.Count == 0)
            return;
        var mails = new CSTcpMsg { Head = { MsgId = CSMsgID.NtfMails } };
        mails.Ntf.Mails.Add(account.Save.Mails);
        account.Lobby?.Send(mails);
    }

    /// <summary>The id 0 claims what all mails hold.</summary>
    RESULT TakeAwards(Account account, CSReqGetMailAward request, CSRspGetMailAward response)
    {
        var claimed = account.Save.Mails.Where(mail => !mail.IsGetAward && mail.Awards.Count > 0
            && (request.Id == 0 || mail.Id == request.Id)).ToList();
        if (claimed.Count == 0)
            return RESULT.AwardsBeGotten;
        foreach (var mail in claimed)
        {
            mail.IsRead = mail.IsGetAward = true;
            response.Awards.Add(mail.Awards);
        }
        pass.Give(account, response.Awards);
        response.Id = request.Id;
        return RESULT.Success;
    }

    static CSDTMail? Find(Account account, ulong id) => account.Save.Mails.FirstOrDefault(mail => mail.Id == id);
}
