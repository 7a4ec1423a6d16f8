namespace Mirevo.LocalServer.Accounts;

/// <summary>All accounts that were opened since the start.</summary>
sealed class AccountList(IStateStore store, NewPlayer newPlayer, Action<string> log)
{
    readonly Dictionary<string, Account> open = [];

    /// <summary>Players who were here since the start of the server, also those who have gone.</summary>
    public IEnumerable<Account> Open => open.Values;

    public Account? Find(string userId) => open.Values.FirstOrDefault(account => account.Id == userId);

    /// <summary>Opens an account, or makes it. <paramref name="message"/> is for the player's eyes.</summary>
    public Account Enter(string name, out string? message)
    {
        message = null;
        if (open.TryGetValue(name, out var account))
            return account;

        LocalSave? save = null;
        var state = store.Load(name);
        try
        {
            save = state == null ? null : LocalSave.Parser.ParseFrom(state);
        }
        catch (InvalidProtocolBufferException error)
        {
            var aside = store.SetAside(name);
            log($"The save of {name} can't be read ({error.Message}); it is kept as {aside}.");
            message = $"Your saved game can't be read. It was kept as {aside}, and a new one has begun.";
        }
        if (save == null)
        {
            save = newPlayer.Create();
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
}
