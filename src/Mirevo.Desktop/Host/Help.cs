namespace Mirevo.Desktop;

/// <summary>Customer service: stores messages, and offers to send them by mail if the edition has an address.</summary>
sealed class Help
{
    readonly Edition edition;
    readonly HostFolders folders;
    readonly SystemOpener opener;
    readonly Accounts accounts;

    /// <summary>Player id from the client's request for help. Also known before the login.</summary>
    string asked = "";

    public Help(DesktopHost host, Edition edition, HostFolders folders, SystemOpener opener, Accounts accounts, Action<Help, bool> open)
    {
        (this.edition, this.folders, this.opener, this.accounts) = (edition, folders, opener, accounts);
        host.On(HostCalls.helpOpen, (string playerId, string playerName, bool conversation) =>
        {
            asked = playerId;
            open(this, conversation);
        });
        host.On(HostCalls.ShowFeedBack, (string token, string language, string apiUrl, string imUrl) => open(this, true));
        host.On(HostCalls.doFeedBack, (string serverId, string userId, string type, string content) => { Keep(content); });
        host.On(HostCalls.ReviewsSdkOpen, () => { });
    }

    public string PlayerId => accounts.Current?.PlayerId is { Length: > 0 } playing ? playing : asked;

    public bool HasPage => edition.HelpPage != "";

    public void OpenPage() => opener.Open(edition.HelpPage);

    public void OpenLogs() => opener.Open(folders.Logs);

    /// <summary>Saves a message, and opens it as a mail if there is an address.</summary>
    public void Keep(string letter)
    {
        File.AppendAllText(Path.Combine(folders.Feedback, $"{DateTime.Now:yyyy-MM-dd HH.mm.ss}.txt"), $"{letter}\n");
        if (edition.HelpMail != "")
            opener.Open($"mailto:{edition.HelpMail}?subject=Mirevo&body={Uri.EscapeDataString(letter)}");
    }
}
