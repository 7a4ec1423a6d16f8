namespace Mirevo.LocalServer.Talk;

/// <summary>Sends letters to players, also to those who are away. Call it inside a change of the account.</summary>
sealed class Mailbox(TimeProvider clock)
{
    const int MostMails = 100;

    /// <param name="key">Of the title.</param>
    /// <param name="text">Its key; null for that of the title with "_Text" at the end.</param>
    public void Send(Account account, string key, IEnumerable<Award>? awards = null, IDictionary<string, string>? values = null,
        string? text = null)
    {
        var mail = new CSDTMail { Title = key, Content = text ?? key + "_Text", Flag = 1, Ts = Calendar.Now(clock) };
        mail.Awards.Add(awards ?? []);
        mail.Dict.Add(values ?? new Dictionary<string, string>());
        var mails = account.Save.Mails;
        mail.Id = mails.Select(static other => other.Id).DefaultIfEmpty().Max() + 1;
        mails.Add(mail);
        // Nothing is thrown away that somebody still wants to read or collect.
        while (mails.Count > MostMails
            && mails.FirstOrDefault(static other => other.IsRead && (other.IsGetAward || other.Awards.Count == 0)) is { } old)
            mails.Remove(old);
        var news = new CSTcpMsg { Head = { MsgId = CSMsgID.NtfMails } };
        news.Ntf.Mails.Add(mail);
        account.Lobby?.Send(news);
    }

    /// <summary>For awards that the player has earned and not collected in time, if there are any.</summary>
    /// <param name="key">Of the title.</param>
    public void SendLeft(Account account, string key, IEnumerable<Award> awards)
    {
        var left = awards.GroupBy(static award => award.Id)
            .Select(static same => new Award { Id = same.Key, Count = (uint)same.Sum(static award => award.Count) }).ToList();
        if (left.Count > 0)
            Send(account, key, left, text: "Mail_Left_Text");
    }
}
