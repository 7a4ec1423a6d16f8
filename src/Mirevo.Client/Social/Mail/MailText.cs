namespace Mirevo.Client.Social;

/// <summary>Title and text of a mail. The server sends them as they are, or as keys with values to fill in.</summary>
public static class MailText
{
    public static bool IsReadable(CSDTMail mail)
    {
        var (title, content) = mail.Flag == 1
            ? (Localization.GetText(mail.Title, true), Localization.GetText(mail.Content, true)) : (mail.Title, mail.Content);
        return mail.Flag > 1 || title.Trim(' ') != "" && content.Trim(' ') != "";
    }

    public static (string Title, string Content) Of(CSDTMail mail) => mail.Flag == 0
        ? (mail.Title, mail.Content)
        : (Util.FormatString(Localization.GetText(mail.Title, true), mail.Dict)!,
            Util.FormatString(Localization.GetText(mail.Content, true), mail.Dict)!);
}
