using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.Desktop;

/// <summary>Logs in players of this machine. There are no passwords: anyone who can read its files can play as them.</summary>
sealed class Accounts
{
    readonly DesktopHost _host;
    readonly Edition _edition;
    readonly StoredFile<AccountBook> _file;
    readonly GameServer _server;

    /// <summary>Chosen in the host. The next login uses it without asking, whatever channel the client requests.</summary>
    LocalAccount? _chosen;
    bool _loggedOut;
    bool _hasSearched;

    /// <summary>The client waits until the player has chosen an account.</summary>
    bool _isAwaited;

    public Accounts(DesktopHost host, Edition edition, HostFolders folders, GameServer server)
    {
        (_host, _edition, _server) = (host, edition, server);
        _file = new(Path.Combine(folders.Host, "accounts.json"));

        host.On(HostCalls.doLogin, (int channelType, bool isBinding) => Login(channelType, isBinding));
        host.On(HostCalls.doLogout, (bool alsoSdk) => LogOut());
        host.On(HostCalls.doSwitchAccount, (bool useWakeup) => false);
        host.On(HostCalls.setToken, (int channelType, string token) => AcceptLogin());
        host.On(HostCalls.refreshUserId, (string? userId) => NotePlayer(userId));
        host.On(HostCalls.setUserInfo, (string json) => NoteCharacter(json));
        host.On(HostCalls.doGetSupportChannelTypes, () => edition.LoginChannels);
        host.On(HostCalls.showOrHideSuspendBall, (bool show) => { });
        host.On(HostCalls.hasUserCenter, () => true);
        host.On(HostCalls.showUserCenter, () => ChoiceNeeded?.Invoke());
    }

    /// <summary>The player has to choose an account: call <see cref="Choose"/> or <see cref="Cancel"/>.</summary>
    public event Action? ChoiceNeeded;

    public IReadOnlyList<LocalAccount> All
    {
        get
        {
            if (!_hasSearched && _file.Value.Accounts.Count == 0)
                FindPlayers();
            return _file.Value.Accounts;
        }
    }

    /// <summary>The logged-in player; null on the login screen.</summary>
    public LocalAccount? Current { get; private set; }

    public LocalAccount? Last => All.FirstOrDefault(account => account.Id == _file.Value.Last) ?? All.FirstOrDefault();

    /// <summary>The last player as "name|messenger"; empty in editions without messengers.</summary>
    public string KnownUser => _edition.HasMessengers && Last is { PlayerName.Length: > 0 } player ? $"{player.PlayerName}|Parlo" : "";

    public void Save() => _file.Save();

    /// <summary>Creates an account with a unique label.</summary>
    public LocalAccount Add(string? label = null)
    {
        var number = All.Count + 1;
        while (label == null || All.Any(other => other.Label == label))
            label = Localization.GetText("Host_PlayerLabel", [number++]);
        var account = new LocalAccount { Label = label, LoginType = _edition.LoginChannels[0] };
        _file.Value.Accounts.Add(account);
        Save();
        return account;
    }

    public void Rename(LocalAccount account, string label)
    {
        account.Label = label;
        Save();
    }

    /// <summary>Also deletes the player's progress.</summary>
    public void Delete(LocalAccount account)
    {
        _server.DeleteAccount(account.Id);
        _file.Value.Accounts.Remove(account);
        Save();
    }

    /// <summary>Selects the account for the next login, without asking.</summary>
    public void Prefer(string label) => _chosen = All.FirstOrDefault(account => account.Label == label) ?? Add(label);

    /// <summary>Logs in as this player. If another one is playing, the client switches accounts.</summary>
    public void Choose(LocalAccount account)
    {
        if (Current == null)
            Enter(account, "onLoginSuccess");
        else if (account != Current)
        {
            _chosen = account;
            Enter(account, "onSwitchAccount");
        }
    }

    /// <summary>The player closed the panel, whatever page it showed last.</summary>
    public void Cancel()
    {
        if (_isAwaited)
            _host.Post("onLoginCancel");
        _isAwaited = false;
    }

    /// <summary>The player pressed the host's logout button.</summary>
    public void LogOutByPlayer()
    {
        LogOut();
        _host.Post("onLogoutSuccess", "");
    }

    /// <summary>Without the list of accounts, as after damage to its file, what the players have is still on the server.</summary>
    void FindPlayers()
    {
        _hasSearched = true;
        foreach (var player in _server.Players)
        {
            var account = Add(All.Any(other => other.Label == player.Name) || player.Name == "" ? null : player.Name);
            (account.Id, account.PlayerId, account.PlayerName, account.Picture) =
                (player.Account, player.UserId, player.Name, player.Picture);
        }
        _loggedOut = All.Count > 1; // the player chooses
        if (All.Count > 0)
            Save();
    }

    void Login(int channelType, bool isBinding)
    {
        if (isBinding)
        {
            Link(Current ?? Last ?? Add(), channelType);
            return;
        }
        var linked = All.FirstOrDefault(account => account.Linked.Contains(channelType));
        if (_chosen == null && linked == null && All.Count > 1 && _loggedOut && ChoiceNeeded != null)
        {
            _isAwaited = true;
            ChoiceNeeded();
            return;
        }
        var account = _chosen ?? linked ?? Last ?? Add();
        if (_chosen == null && _edition.LoginChannels.Contains(channelType))
            account.LoginType = channelType;
        Enter(account, "onLoginSuccess");
    }

    /// <summary>
    /// This machine has one login at each other service. If that is another account's, the server hears so and refuses it.
    /// </summary>
    void Link(LocalAccount account, int channelType)
    {
        var owner = account;
        if (channelType != _edition.LoginChannels[0])
        {
            owner = All.FirstOrDefault(other => other.LoginType == channelType || other.Linked.Contains(channelType)) ?? account;
            if (owner == account && account.Linked.Add(channelType))
                Save();
        }
        _host.Post("onLoginSuccess", LoginData(owner, channelType));
    }

    void Enter(LocalAccount account, string answer)
    {
        (Current, _loggedOut, _isAwaited, _file.Value.Last) = (account, false, false, account.Id);
        Save();
        _host.Post(answer, LoginData(account, account.LoginType));
    }

    /// <summary>Must always be called, because the client waits for this answer without a time-out.</summary>
    void AcceptLogin()
    {
        _chosen = null;
        _host.Post("OnTokenCheck", "0");
    }

    /// <summary>Called by the client, also while switching accounts.</summary>
    void LogOut()
    {
        if (_chosen == null)
            (Current, _loggedOut) = (null, true);
    }

    string LoginData(LocalAccount account, int channelType)
    {
        var data = new JsonObject { [PlatformBridge.LoginChannelIdKey] = $"{channelType}", ["openid"] = account.Id };
        if (_server.RunToken != "")
            data["local_token"] = _server.RunToken;
        foreach (var (key, value) in _edition.LoginData)
            data[key] = value;
        return data.ToJsonString();
    }

    void NotePlayer(string? userId)
    {
        if (Current == null || string.IsNullOrEmpty(userId))
            return;
        Current.PlayerId = userId;
        Save();
    }

    void NoteCharacter(string json)
    {
        if (Current == null || JsonSerializer.Deserialize<JsonObject>(json) is not { } info || $"{info["role_id"]}" != Current.PlayerId)
            return; // the client says goodbye to the player before when the next one has been chosen already
        (Current.PlayerName, Current.Picture) = ($"{info["role_name"]}", SelfPlayerInfo.PlayerInfo.headIconId);
        Save();
    }
}
