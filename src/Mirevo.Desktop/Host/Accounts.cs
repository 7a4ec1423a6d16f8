using System.Text.Json;
using System.Text.Json.Nodes;
using Mirevo.Client.App;
using Mirevo.Client.Config;

namespace Mirevo.Desktop;

/// <summary>Logs the players of this machine in, without passwords: whoever can read its files can play their games.</summary>
sealed class Accounts
{
    readonly DesktopHost host;
    readonly Edition edition;
    readonly StoredFile<AccountBook> file;
    readonly GameServer server;

    /// <summary>Chosen in the host; the next login takes it without a question, whatever channel the client asks for.</summary>
    LocalAccount? chosen;
    bool loggedOut;

    public Accounts(DesktopHost host, Edition edition, HostFolders folders, GameServer server)
    {
        (this.host, this.edition, this.server) = (host, edition, server);
        file = new(Path.Combine(folders.Host, "accounts.json"));

        host.On(HostCalls.doLogin, (int channelType, bool isBinding) => Login(channelType, isBinding));
        host.On(HostCalls.doLogout, (bool alsoSdk) => LogOut());
        host.On(HostCalls.doSwitchAccount, (bool useWakeup) => false);
        host.On(HostCalls.setToken, (int channelType, string token) => AcceptLogin());
        host.On(HostCalls.refreshUserId, (string? userId) => NotePlayer(userId));
        host.On(HostCalls.setUserInfo, (string json) => NoteCharacter(json));
        host.On(HostCalls.doGetSupportChannelTypes, () => edition.LoginChannels);
        host.On(HostCalls.showOrHideSuspendBall, (bool show) => { });
        host.On(HostCalls.hasUserCenter, () => true);
        host.On(HostCalls.showUserCenter, () => ChoiceNeeded?.Invoke(false));
    }

    /// <summary>
    /// The player is to choose; the answer goes to <see cref="Choose"/>. True when the client waits for it: then <see cref="Cancel"/>
    /// is an answer too.
    /// </summary>
    public event Action<bool>? ChoiceNeeded;

    public IReadOnlyList<LocalAccount> All => file.Value.Accounts;

    /// <summary>Who is logged in; null on the login screen.</summary>
    public LocalAccount? Current { get; private set; }

    public LocalAccount? Last => All.FirstOrDefault(account => account.Id == file.Value.Last) ?? All.FirstOrDefault();

    /// <summary>Name of the last player and mark of the messenger that knows him, with '|' between them; empty in editions without messengers.</summary>
    public string KnownUser => edition.HasMessengers && Last is { PlayerName.Length: > 0 } player ? $"{player.PlayerName}|Parlo" : "";

    public void Save() => file.Save();

    /// <summary>An account under a label that no other has.</summary>
    public LocalAccount Add(string? label = null)
    {
        var number = All.Count + 1;
        while (label == null || All.Any(other => other.Label == label))
            label = Localization.GetText("Host_PlayerLabel", [number++]);
        var account = new LocalAccount { Label = label, LoginType = edition.LoginChannels[0] };
        file.Value.Accounts.Add(account);
        Save();
        return account;
    }

    public void Rename(LocalAccount account, string label)
    {
        account.Label = label;
        Save();
    }

    /// <summary>With everything that the player has won.</summary>
    public void Delete(LocalAccount account)
    {
        server.DeleteAccount(account.Id);
        file.Value.Accounts.Remove(account);
        Save();
    }

    /// <summary>For the next login: no question is asked.</summary>
    public void Prefer(string label) => chosen = All.FirstOrDefault(account => account.Label == label) ?? Add(label);

    /// <summary>Goes on as this player. While another one plays, the client changes over.</summary>
    public void Choose(LocalAccount account)
    {
        if (Current == null)
            Enter(account, "onLoginSuccess");
        else if (account != Current)
        {
            chosen = account;
            Enter(account, "onSwitchAccount");
        }
    }

    public void Cancel() => host.Post("onLoginCancel");

    /// <summary>The player leaves by the host's own button.</summary>
    public void LogOutByPlayer()
    {
        LogOut();
        host.Post("onLogoutSuccess", "");
    }

    void Login(int channelType, bool isBinding)
    {
        if (isBinding)
        {
            host.Post("onLoginSuccess", LoginData(Current ?? Last ?? Add(), channelType));
            return;
        }
        if (chosen == null && loggedOut && All.Count > 1 && ChoiceNeeded != null)
        {
            ChoiceNeeded(true);
            return;
        }
        var account = chosen ?? Last ?? Add();
        if (chosen == null && edition.LoginChannels.Contains(channelType))
            account.LoginType = channelType;
        Enter(account, "onLoginSuccess");
    }

    void Enter(LocalAccount account, string answer)
    {
        (Current, loggedOut, file.Value.Last) = (account, false, account.Id);
        Save();
        host.Post(answer, LoginData(account, account.LoginType));
    }

    /// <summary>The client waits for this answer for ever.</summary>
    void AcceptLogin()
    {
        chosen = null;
        host.Post("OnTokenCheck", "0");
    }

    /// <summary>On the way to another account the client logs out too.</summary>
    void LogOut()
    {
        if (chosen == null)
            (Current, loggedOut) = (null, true);
    }

    string LoginData(LocalAccount account, int channelType)
    {
        var data = new JsonObject { [PlatformBridge.LoginChannelIdKey] = $"{channelType}", ["openid"] = account.Id };
        if (server.RunToken != "")
            data["local_token"] = server.RunToken;
        foreach (var (key, value) in edition.LoginData)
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
        if (Current == null || JsonSerializer.Deserialize<JsonObject>(json) is not { } info)
            return;
        (Current.PlayerName, Current.Picture) = ($"{info["role_name"]}", SelfPlayerInfo.PlayerInfo.headIconId);
        Save();
    }
}
