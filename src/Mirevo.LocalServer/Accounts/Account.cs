namespace Mirevo.LocalServer.Accounts;

/// <summary>A player: what is stored, and where to reach the client.</summary>
sealed class Account(string name, IStateStore store, LocalSave save)
{
    byte[] _stored = save.ToByteArray();

    /// <summary>What the host calls the account; the player never sees it.</summary>
    public string Name => name;

    /// <summary>Change it only inside <see cref="Change"/>.</summary>
    public LocalSave Save { get; private set; } = save;

    public string Id => Save.Id;

    /// <summary>Inside <see cref="Change"/>: there is something to store.</summary>
    public bool HasChanged => !Save.ToByteArray().AsSpan().SequenceEqual(_stored);

    /// <summary>Everybody else hears English from the cast.</summary>
    public bool ReadsChinese => Save.Language.Contains("Chinese", StringComparison.OrdinalIgnoreCase);

    /// <summary>Null while the player is offline.</summary>
    public Link? Lobby { get; set; }

    /// <summary>Null while the client has no link for chat; then it listens on the lobby link.</summary>
    public Link? Chat { get; set; }

    /// <summary>Null while the player is in no match, or has lost the connection to it.</summary>
    public Link? Battle { get; set; }

    /// <summary>The match that the player is in, also while the connection to it is down.</summary>
    public BattleRoom? Room { get; set; }

    /// <summary>Who is out and doesn't look on there is free, even if others still play.</summary>
    public bool IsPlaying => Room is { } room && (Battle != null || !room.IsDone(Id));

    /// <summary>The match of others that the player may look on at.</summary>
    public BattleRoom? Watched { get; set; }

    /// <summary>Whose board the player looks at there; empty for nobody in particular.</summary>
    public string WatchedPlayer { get; set; } = "";

    /// <summary>What was won in the match that the player has looked on at last, by the number that onlookers know.</summary>
    public (ulong Match, CSRspGetEvalAward Awards)? SeenAwards { get; set; }

    /// <summary>From the host, at the last login. No other player knows it, so links to matches of others repeat it.</summary>
    public string OpenId { get; set; } = "";

    /// <summary>Made at every login; the chat link must repeat it.</summary>
    public string SessionId { get; set; } = "";

    public void Notify(CSMsgID id, IMessage message) => Lobby?.Notify(id, message);

    public void NotifyChat(CSMsgID id, IMessage message) => (Chat ?? Lobby)?.Notify(id, message);

    /// <summary>Stores what the action changes, or undoes all of it when the action fails.</summary>
    public RESULT Change(Func<RESULT> action)
    {
        var result = RESULT.Fail;
        try
        {
            return result = action();
        }
        finally
        {
            if (result == RESULT.Success)
                Store();
            else
                Save = LocalSave.Parser.ParseFrom(_stored);
        }
    }

    void Store()
    {
        var state = Save.ToByteArray();
        if (state.AsSpan().SequenceEqual(_stored))
            return;
        store.Save(name, state);
        _stored = state;
    }
}
