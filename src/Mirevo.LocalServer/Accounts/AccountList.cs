namespace Mirevo.LocalServer.Accounts;

/// <summary>All accounts of this server.</summary>
sealed class AccountList(IStateStore store, NewPlayer newPlayer, Action<string> log)
{
    /// <summary>Everybody who has played here, also before the server's start.</summary>
    public IEnumerable<Account> All => ByName.Values;

    Dictionary<string, Account> ByName => field ??= Read();

    /// <summary>Made anew when somebody has come or gone.</summary>
    Dictionary<string, Account>? _byId;

    public Account? Find(string userId) =>
        (_byId ??= All.DistinctBy(static account => account.Id).ToDictionary(static account => account.Id)).GetValueOrDefault(userId);

    /// <summary>Also one whose save is damaged: it waits for its player.</summary>
    public bool Has(string name) => ByName.ContainsKey(name) || store.Names.Contains(name);

    /// <summary>Everybody who has played here, the latest first.</summary>
    public IReadOnlyList<SavedPlayer> Players() =>
    [
        .. store.Names.Select(name => (Name: name, Save: store.Peek<LocalSave>(name, IsWhole))).Where(player => player.Save != null)
            .OrderByDescending(player => player.Save!.LastDay)
            .Select(player => new SavedPlayer(player.Name, player.Save!.Id, player.Save.UsrName, player.Save.Base.HeadPic)),
    ];

    /// <summary>Opens an account, or makes it. <paramref name="message"/> is for the player's eyes.</summary>
    /// <param name="country">For a new player.</param>
    public Account Enter(string name, string country, out string? message)
    {
        message = null;
        if (ByName.TryGetValue(name, out var account))
            return account;

        var (save, aside) = store.Load<LocalSave>(name, IsWhole);
        if (aside != null)
        {
            log($"The save of {name} was damaged and is kept as {aside}; {(save == null ? "a new one has begun" : "the copy from before is used")}.");
            message = Texts.Key(save == null ? "Server_SaveLost" : "Server_SaveRestored", aside);
        }
        if (save == null)
        {
            save = newPlayer.Create(country);
            store.Save(name, save.ToByteArray());
        }
        account = new Account(name, store, save);
        ByName.Add(name, account);
        _byId = null;
        return account;
    }

    /// <param name="forget">Ends what others still have of the player.</param>
    public void Delete(string name, Action<Account> forget)
    {
        if (ByName.TryGetValue(name, out var account))
        {
            if (account.Lobby != null)
                return;
            forget(account);
        }
        ByName.Remove(name);
        _byId = null;
        store.Delete(name);
    }

    /// <summary>A damaged save waits for its player, who must hear of it.</summary>
    Dictionary<string, Account> Read()
    {
        var accounts = new Dictionary<string, Account>();
        foreach (var name in store.Names)
        {
            try
            {
                if (store.PeekNewest<LocalSave>(name, IsWhole) is { } save)
                    accounts.Add(name, new Account(name, store, save));
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                log($"The save of {name} can't be read, so the others don't see this player: {error.Message}");
            }
        }
        return accounts;
    }

    static bool IsWhole(LocalSave save) => save is { Id: not "", Base: not null, Stat: not null, Extra: not null };
}
