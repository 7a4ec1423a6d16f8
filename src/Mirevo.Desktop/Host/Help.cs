using Mirevo.Client.App;

namespace Mirevo.Desktop;

/// <summary>Customer service of a game whose people are reached by mail, if at all.</summary>
sealed class Help
{
    readonly Edition edition;
    readonly HostFolders folders;
    readonly SystemOpener opener;
    readonly Accounts accounts;

    /// <summary>As the client called the player when it asked for help; it knows one before the login too.</summary>
    string asked = "";

    public Help(DesktopHost host, Edition edition, HostFolders folders, SystemOpener opener, Accounts accounts, Action<Help> open)
    {
        (this.edition, this.folders, this.opener, this.accounts) = (edition, folders, opener, accounts);
        host.On(HostCalls.helpOpen, (string playerId, string playerName, bool conversation) =>
        {
            asked = playerId;
            open(this);
        });
        host.On(HostCalls.ShowFeedBack, (string token, string language, string apiUrl, string imUrl) => open(this));
        host.On(HostCalls.doFeedBack, (string serverId, string userId, string type, string content) => { Keep(content); });
        host.On(HostCalls.ReviewsSdkOpen, () => { });
    }

    public string PlayerId => accounts.Current?.PlayerId is { Length: > 0 } playing ? playing : asked;

    public bool HasPage => edition.HelpPage != "";

    public void OpenPage() => opener.Open(edition.HelpPage);

    public void OpenLogs() => opener.Open(folders.Logs);

    /// <summary>Writes the letter down, and offers it as a mail where there is an address.</summary>
    public void Keep(string letter)
    {
        File.WriteAllText(Path.Combine(folders.Feedback, $"{DateTime.Now:yyyy-MM-dd HH.mm.ss}.txt"), $"{letter}\n");
        if (edition.HelpMail != "")
            opener.Open($"mailto:{edition.HelpMail}?subject=Mirevo&body={Uri.EscapeDataString(letter)}");
    }
}
