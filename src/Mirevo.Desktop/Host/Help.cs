namespace Mirevo.Desktop;

/// <summary>Customer service: stores messages, and offers to send them by mail if the edition has an address.</summary>
sealed class Help
{
    readonly Edition _edition;
    readonly HostFolders _folders;
    readonly SystemOpener _opener;
    readonly Accounts _accounts;

    /// <summary>Player id from the client's request for help. Also known before the login.</summary>
    string _asked = "";

    public Help(DesktopHost host, Edition edition, HostFolders folders, SystemOpener opener, Accounts accounts, Action<Help, bool> open)
    {
        (_edition, _folders, _opener, _accounts) = (edition, folders, opener, accounts);
        host.On(HostCalls.helpOpen, (string playerId, string playerName, bool conversation) =>
        {
            _asked = playerId;
            open(this, conversation);
        });
        host.On(HostCalls.ShowFeedBack, (string token, string language, string apiUrl, string imUrl) => open(this, true));
        host.On(HostCalls.doFeedBack, (string serverId, string userId, string type, string content) => { Keep(content); });
        host.On(HostCalls.ReviewsSdkOpen, () => { });
    }

    public string PlayerId => _accounts.Current?.PlayerId is { Length: > 0 } playing ? playing : _asked;

    public bool HasPage => _edition.HelpPage != "";

    public void OpenPage() => _opener.Open(_edition.HelpPage);

    public void OpenLogs() => _opener.Open(_folders.Logs);

    /// <summary>Saves a message, and opens it as a mail if there is an address.</summary>
    public void Keep(string letter)
    {
        File.AppendAllText(Path.Combine(_folders.Feedback, $"{DateTime.Now:yyyy-MM-dd HH.mm.ss}.txt"), $"{letter}\n");
        if (_edition.HelpMail != "")
            _opener.Open($"mailto:{_edition.HelpMail}?subject=Mirevo&body={Uri.EscapeDataString(letter)}");
    }
}
