namespace Mirevo.Client.Social;

/// <summary>The player's mail. Only the server's answers change it.</summary>
public partial class EmailDataMgr : Singleton<EmailDataMgr>, IPlayerData
{
    // Raised with the id of a mail that arrived, whose awards were collected, or that was read. 0 if all awards were collected.
    public readonly Signal<ulong> DataAddEmailChangeDlg = new(), DataGetEmailChangeDlg = new(), DataRedEmailChangeDlg = new();
    public readonly Signal DataGetAllEamilChangeDlg = new();

    /// <summary>The player has answered a mail that asks something.</summary>
    public readonly Signal UpdatePlatformStateChangeDlg = new();

    /// <summary>In the order of their arrival.</summary>
    readonly List<CSDTMail> _mails = [];

    [Order(-5)]
    void IPlayerData.Logout() => Clear();

    public override void Initialize() => Hear(HallConnector.Instance.Network);

    public void Clear() => _mails.Clear();

    /// <summary>Takes a mail; one that comes again replaces the old one.</summary>
    public void UpdateEmailData(CSDTMail mail)
    {
        var at = _mails.FindIndex(other => other.Id == mail.Id);
        if (at < 0)
            _mails.Add(mail);
        else
            _mails[at] = mail;
    }

    /// <summary>Without those that say nothing.</summary>
    public List<CSDTMail> GetEmailList() => _mails.FindAll(MailText.IsReadable);

    public CSDTMail? GetEmailDataById(ulong id) => _mails.Find(mail => mail.Id == id);

    /// <summary>Number of mails with something new.</summary>
    public int GetSystemRedCount() => GetEmailList().Count(mail => mail.Awards.Count > 0 ? !mail.IsGetAward : !mail.IsRead);

    public bool CheckEmailCanGet() => GetEmailList().Exists(HasAwards);

    internal static bool HasAwards(CSDTMail mail) => mail is { IsGetAward: false, Awards.Count: > 0 };

    [CsTcpMsgCallback(CSMsgID.NtfMails)]
    void OnNtfNewEmail(CSTcpMsg msg)
    {
        if (msg.Ntf?.Mails.Count > 0)
            AudioManager.PlayEffect("Sound/UI:tipsopen");
        foreach (var mail in msg.Ntf?.Mails ?? [])
        {
            UpdateEmailData(mail);
            DataAddEmailChangeDlg.Invoke(mail.Id);
        }
    }
}
