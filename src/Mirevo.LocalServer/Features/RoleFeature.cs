namespace Mirevo.LocalServer.Features;

/// <summary>Somebody with several accounts chooses the one to keep, before the login.</summary>
sealed class RoleFeature(ServerOptions options, AccountList accounts, IStateStore saves, Action<string> log) : Feature
{
    readonly Book<RoleBook> _book = new(saves, "roles", () => new(), book => book.Chosen.Count > 0, log);

    public override void Register(Router router) =>
        router.OnLink<CSReqChoosePlayer, CSRspChoosePlayer>((link, request, _) =>
        {
            // Somebody else may have chosen for the same login meanwhile.
            if (link.Offer is not { } offer || _book.Content.Chosen.ContainsKey(offer.Login))
                return RESULT.NoMultiPlayer;
            if (!offer.Accounts.TryGetValue(request.PlayerId, out var account))
                return RESULT.Fail;
            Keep(offer.Login, account);
            link.Offer = null;
            return RESULT.Success;
        });

    /// <returns>The account of a login name; null if the player has to choose first.</returns>
    public string? AccountOf(Link link, string login, CSRspLogin response)
    {
        if (_book.Content.Chosen.TryGetValue(login, out var chosen))
            return chosen;
        if (!options.Roles.TryGetValue(login, out var names))
            return login;
        var roles = names.Select(name => accounts.Enter(name, "", out _)).ToList();
        link.Offer = (login, roles.ToDictionary(role => role.Id, role => role.Name));
        response.MultiPlayers.Add(roles.Select(Describe));
        return null;
    }

    /// <summary>The login name has this account from now on.</summary>
    void Keep(string login, string account)
    {
        _book.Content.Chosen[login] = account;
        _book.Store();
    }

    /// <summary>Lets one more login name lead to the account.</summary>
    /// <returns>False if it leads to another one.</returns>
    public bool TryLink(string login, Account account)
    {
        var owner = _book.Content.Chosen.GetValueOrDefault(login)
            ?? (options.Roles.ContainsKey(login) || accounts.Has(login) ? login : null);
        if (owner == null)
            Keep(login, account.Name);
        return owner == null || owner == account.Name;
    }

    /// <summary>Every login name that leads to the one account leads to the other from now on.</summary>
    public void Move(string from, string to)
    {
        var chosen = _book.Content.Chosen;
        chosen.TryAdd(from, from);
        foreach (var login in chosen.Where(pair => pair.Value == from).Select(pair => pair.Key).ToList())
            chosen[login] = to;
        _book.Store();
    }

    public static MultiPlayer Describe(Account role) => new()
    {
        Id = role.Id, Name = role.Save.UsrName, HeadPic = role.Save.Base.HeadPic, Level = role.Save.Base.Level,
        MMR = role.Save.Stat.MMR, HeadPicFrame = role.Save.Base.CurShowItems.GetValueOrDefault((uint)ITEMTYPE.HeadPicFrame),
        Diamond = role.Save.CountOf(NewPlayer.Donuts), Money = role.Save.CountOf(NewPlayer.Candy),
        PassportLevel = role.Save.Passport?.Level ?? 0, Region = "asia",
    };
}
