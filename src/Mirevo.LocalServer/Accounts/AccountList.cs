namespace Mirevo.LocalServer.Accounts;

/// <summary>All accounts that were opened since the start.</summary>
sealed class AccountList(IStateStore store, NewPlayer newPlayer, Action<string> log)
{
    readonly Dictionary<string, Account> open = [];

    /// <summary>Players who were here since the start of the server, also those who have gone.</summary>
    public IEnumerable<Account> Open => open.Values;

    public Account? Find(string userId) => open.Values.FirstOrDefault(account => account.Id == userId);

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
        if (open.TryGetValue(name, out var account))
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
        open.Add(name, account);
        return account;
    }

    public void Delete(string name)
    {
        if (open.TryGetValue(name, out var account) && account.Lobby != null)
            return;
        open.Remove(name);
        store.Delete(name);
    }

    static bool IsWhole(LocalSave save) => save is { Id: not "", Base: not null, Stat: not null, Extra: not null };
}
